import { useState } from 'react';
import type { LocalNews } from '../../Gm_Profile_MCS/localTables';
import type { RowOf } from '../../runtime/database/localTable';
import { LinkedText } from '../../ui/frames/LinkedText';
import { StatedList } from '../../ui/lists/StatedList';
import { ListToCome } from '../../ui/lists/ToCome';
import { EnlargedPicture } from '../../ui/pictures/EnlargedPicture';
import { ArticlePicture } from './ArticlePicture';
import styles from './NewsDetails.module.css';
import { useNews } from './useNews';

export function NewsDetails({ NewsID }: { NewsID: number }) {
  const found = useNews({ where: { Id: NewsID } });
  return (
    <StatedList list={found} empty="This article is no longer available. Go back to see the others." skeleton={<ListToCome isBare />}>
      {([article]) => <Article {...article!} />}
    </StatedList>
  );
}

function Article({ Id, NewsTitle, NewsImg, NewsDesc }: RowOf<typeof LocalNews>) {
  const [isEnlarged, setIsEnlarged] = useState(false);
  const picture = <ArticlePicture Id={Id} NewsImg={NewsImg} />;
  return (
    <article className={styles.article}>
      {NewsImg ? (
        <button type="button" className={styles.picture} onClick={() => setIsEnlarged(true)} aria-label="Enlarge the picture">
          {picture}
        </button>
      ) : (
        <div className={styles.picture}>{picture}</div>
      )}
      <h2 dir="auto">{NewsTitle}</h2>
      <p dir="auto">
        <LinkedText>{NewsDesc}</LinkedText>
      </p>
      {isEnlarged && <EnlargedPicture picture={NewsImg} onClose={() => setIsEnlarged(false)} />}
    </article>
  );
}
