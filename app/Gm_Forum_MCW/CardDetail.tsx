import { Card } from '../ui/Card';
import { LongText } from '../ui/LongText';
import styles from './Forum.module.css';

/** Shows what a post will look like. */
export const CardDetail = () => (
  <Card>
    <h2 className={styles.title}>What will the forum be for?</h2>
    <p className={styles.detail}>An example</p>
    <LongText name="example" lines={2}>
      Which question would you like to put to the whole network? Soon you'll ask it here, and answer the questions of the others.
    </LongText>
  </Card>
);
