import { TextToCome } from '../../ui/lists/ToCome';
import { ArticlePicture } from './ArticlePicture';
import styles from './NewsAnnoRowItems.module.css';

interface NewsAnnoRowItemsProps {
  /** 0 while the article is loading. */
  Id: number;
  NewsImg: string;
  NewsTitle: string;
}

export function NewsAnnoRowItems({ Id, NewsImg, NewsTitle }: NewsAnnoRowItemsProps) {
  return (
    <span className={styles.tile}>
      <ArticlePicture Id={Id} NewsImg={NewsImg} />
      <span className={styles.title}>{NewsTitle || <TextToCome />}</span>
    </span>
  );
}
