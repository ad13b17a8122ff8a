import { useState } from 'react';
import type { LocalNews } from '../../Gm_Profile_MCS/localTables';
import { not, type RowOf } from '../../runtime/localTable';
import { Card } from '../../ui/Card';
import { ListRow } from '../../ui/ListRow';
import { Picture } from '../../ui/Picture';
import { StatedList } from '../../ui/StatedList';
import { EnlargedPicture } from './EnlargedPicture';
import styles from './NewsDetails.module.css';
import { useNews } from './useNews';

interface NewsDetailsProps {
  NewsID: number;
  /** Another article was chosen, from those below this one. */
  NewsDetailsEvent(NewsID: number): void;
}

export function NewsDetails({ NewsID, NewsDetailsEvent }: NewsDetailsProps) {
  const found = useNews({ where: { Id: NewsID } });
  const others = useNews({ where: { Id: not(NewsID) }, max: 3 });

  return (
    <>
      <StatedList list={found} empty="This article is no longer here.">
        {([article]) => <Article {...article!} />}
      </StatedList>
      {found.is !== 'loading' && others.is === 'ready' && (
        <section className={styles.others} aria-label="More news">
          <h2>More news</h2>
          <Card isPadded={false}>
            <ul>
              {others.rows.map(({ Id, NewsImg, NewsTitle }) => (
                <ListRow key={Id} picture={<Thumbnail picture={NewsImg} />} title={NewsTitle} onClick={() => NewsDetailsEvent(Id)} />
              ))}
            </ul>
          </Card>
        </section>
      )}
    </>
  );
}

function Article({ NewsTitle, NewsImg, NewsDesc }: RowOf<typeof LocalNews>) {
  const [isEnlarged, setIsEnlarged] = useState(false);
  const paragraphs = NewsDesc.split(/\n\s*\n/);
  return (
    <article className={styles.article}>
      {NewsImg && (
        <button type="button" className={styles.picture} onClick={() => setIsEnlarged(true)} aria-label="Enlarge the picture">
          <Picture picture={NewsImg} ratio="2 / 1" />
        </button>
      )}
      <h2>{NewsTitle}</h2>
      {paragraphs.map((paragraph) => (
        <p key={paragraph}>{paragraph}</p>
      ))}
      {isEnlarged && <EnlargedPicture picture={NewsImg} onClose={() => setIsEnlarged(false)} />}
    </article>
  );
}

function Thumbnail({ picture }: { picture: string }) {
  return (
    <span className={styles.thumbnail}>
      <Picture picture={picture} ratio="1" />
    </span>
  );
}
