import { Card } from '../ui/frames/Card';
import { ShortenedText } from '../ui/frames/ShortenedText';
import styles from './Forum.module.css';

/** Shows what a post will look like. */
export const CardDetail = () => (
  <Card>
    <h2 className={styles.title}>What will the forum be for?</h2>
    <p className={styles.detail}>An example</p>
    <ShortenedText name="example" length={100} more=" read more" less=" read less">
      What would you like to ask the whole network? Soon you'll be able to ask it here and answer other members' questions.
    </ShortenedText>
  </Card>
);
