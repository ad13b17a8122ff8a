import { Picture } from '../../ui/Picture';
import styles from './NewsAnnoRowItems.module.css';

interface NewsAnnoRowItemsProps {
  NewsImg: string;
  NewsTitle: string;
}

export function NewsAnnoRowItems({ NewsImg, NewsTitle }: NewsAnnoRowItemsProps) {
  return (
    <span className={styles.tile}>
      <Picture picture={NewsImg} ratio="2 / 1" />
      <span className={styles.title}>{NewsTitle}</span>
    </span>
  );
}
