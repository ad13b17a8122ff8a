import { useState } from 'react';
import { Card } from '../ui/Card';
import styles from './Forum.module.css';

const passage = 'Which question would you like to put to the whole network? Soon you will ask it here, and answer those of the others.';
const lengthAtFirst = 100;

/** Shows what a post will look like. */
export function CardDetail() {
  const [IsToggle, toggle] = useState(false);
  return (
    <Card>
      <h2 className={styles.title}>What will the forum be for?</h2>
      <p className={styles.detail}>An example</p>
      <p className={styles.passage}>
        {IsToggle ? passage : `${passage.slice(0, lengthAtFirst)}...`}{' '}
        <button type="button" className={styles.more} onClick={() => toggle(!IsToggle)} aria-expanded={IsToggle}>
          {IsToggle ? 'read less' : 'read more'}
        </button>
      </p>
    </Card>
  );
}
