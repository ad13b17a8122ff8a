import { SectionHeader } from '../../ui/frames/SectionHeader';
import { Strip, StripToCome } from '../../ui/frames/Strip';
import { StatedList } from '../../ui/lists/StatedList';
import styles from './NewsAnno.module.css';
import { NewsAnnoRowItems } from './NewsAnnoRowItems';
import { useNews } from './useNews';

interface NewsAnnoProps {
  NewsDetailsEvent(NewsID: number): void;
  ViewAllEvent(): void;
}

export function NewsAnno({ NewsDetailsEvent, ViewAllEvent }: NewsAnnoProps) {
  const news = useNews({ max: 6 });
  return (
    <section aria-label="News" className={styles.news}>
      <SectionHeader title="News" onViewAll={news.is === 'ready' ? ViewAllEvent : undefined} />
      <div className={styles.room}>
        <TilesToCome />
      </div>
      <StatedList list={news} empty="No news yet." skeleton={<TilesToCome />}>
        {(articles) => (
          <Strip name="news">
            {articles.map(({ Id, NewsImg, NewsTitle }) => (
              <li key={Id}>
                <button type="button" className={styles.tile} onClick={() => NewsDetailsEvent(Id)}>
                  <NewsAnnoRowItems Id={Id} NewsImg={NewsImg} NewsTitle={NewsTitle} />
                </button>
              </li>
            ))}
          </Strip>
        )}
      </StatedList>
    </section>
  );
}

function TilesToCome() {
  return (
    <StripToCome>
      {[1, 2].map((tile) => (
        <li key={tile} className={styles.tile}>
          <NewsAnnoRowItems Id={0} NewsImg="" NewsTitle="" />
        </li>
      ))}
    </StripToCome>
  );
}
