import { Card } from '../ui/frames/Card';
import { ShortenedText } from '../ui/frames/ShortenedText';
import styles from './Forum.module.css';

/** Shows what a post will look like. */
export const CardDetail = () => (
  <Card>
    <h2 className={styles.title}>What will the forum be for?</h2>
    <p className={styles.detail}>An example</p>
    <ShortenedText name="example" length={100} more=" read more" less=" read less">
      Which question would you like to put to the whole network? Soon you will ask it here, and answer those of the others.
    </ShortenedText>
  </Card>
);
