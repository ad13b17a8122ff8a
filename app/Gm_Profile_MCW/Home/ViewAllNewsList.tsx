import { StatedList } from '../../ui/StatedList';
import { ArticlePicture } from './ArticlePicture';
import { useNews } from './useNews';
import styles from './ViewAllNewsList.module.css';

export function ViewAllNewsList({ NewsDetailsEvent }: { NewsDetailsEvent(NewsID: number): void }) {
  const news = useNews({ max: 50 });
  return (
    <StatedList list={news} empty="No news yet. It will appear here.">
      {(articles) => (
        <ul className={styles.list}>
          {articles.map(({ Id, NewsImg, NewsTitle, NewsDesc }) => (
            <li key={Id}>
              <button type="button" className={styles.article} onClick={() => NewsDetailsEvent(Id)} aria-label={NewsTitle}>
                <ArticlePicture Id={Id} NewsImg={NewsImg} />
                <span className={styles.texts}>
                  <span className={styles.title}>{NewsTitle}</span>
                  <br />
                  {NewsDesc}
                </span>
              </button>
            </li>
          ))}
        </ul>
      )}
    </StatedList>
  );
}
