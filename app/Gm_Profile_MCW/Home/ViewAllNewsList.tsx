import { StatedList } from '../../ui/lists/StatedList';
import { TextToCome } from '../../ui/lists/ToCome';
import { ArticlePicture } from './ArticlePicture';
import { useNews } from './useNews';
import styles from './ViewAllNewsList.module.css';

export function ViewAllNewsList({ NewsDetailsEvent }: { NewsDetailsEvent(NewsID: number): void }) {
  const news = useNews({ max: 50 });
  return (
    <StatedList list={news} empty="No news yet." skeleton={<ArticlesToCome />}>
      {(articles) => (
        <ul className={styles.list}>
          {articles.map(({ Id, NewsImg, NewsTitle, NewsDesc }) => (
            <li key={Id} className={styles.article}>
              <ArticlePicture Id={Id} NewsImg={NewsImg} />
              <p dir="auto" className={styles.texts}>
                <span className={styles.title}>{NewsTitle}</span>
                <br />
                {NewsDesc}
              </p>
              <button type="button" className="covering" onClick={() => NewsDetailsEvent(Id)} aria-label={NewsTitle} />
            </li>
          ))}
        </ul>
      )}
    </StatedList>
  );
}

function ArticlesToCome() {
  return (
    <div className={styles.list}>
      {[1, 2].map((article) => (
        <div key={article} className={styles.article}>
          <ArticlePicture Id={0} NewsImg="" />
          <p className={styles.texts}>
            <TextToCome />
          </p>
        </div>
      ))}
    </div>
  );
}
