import type { ReactNode } from 'react';
import { Card } from '../ui/frames/Card';
import { Picture } from '../ui/pictures/Picture';
import styles from './PicturedCard.module.css';

/** Width divided by height of the pictures. */
export const ratio = '358 / 150';

interface PicturedCardProps {
  /** The address of a drawing that ships with the app. */
  picture: string;
  title?: string;
  text?: string;
  /** Link rows below the text. */
  children?: ReactNode;
}

export function PicturedCard({ picture, title, text, children }: PicturedCardProps) {
  return (
    <Card isPadded={false}>
      <Picture picture="" ratio={ratio} otherwise={<img className={styles.picture} src={picture} alt="" />} />
      {title && (
        <div className={styles.texts}>
          <h2>{title}</h2>
          <p>{text}</p>
        </div>
      )}
      <ul>{children}</ul>
    </Card>
  );
}
