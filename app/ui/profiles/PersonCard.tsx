import type { ReactNode } from 'react';
import { StripToCome } from '../frames/Strip';
import { Portrait } from '../pictures/Picture';
import styles from './PersonCard.module.css';

interface PersonCardProps {
  picture: string;
  name: string;
  /** The school's badge. */
  badge?: string;
  detail: string;
  /** Opens the profile. */
  onClick?(): void;
  /** A button below the texts. */
  action?: ReactNode;
}

/** A card for a strip of people. */
export function PersonCard({ picture, name, badge, detail, onClick, action }: PersonCardProps) {
  const person = (
    <>
      <Portrait picture={picture} name={name} badge={badge} size={64} />
      <strong className={styles.name} dir="auto">
        {name || '\u00a0'}
      </strong>
      <span className={styles.detail} dir="auto">
        {detail || '\u00a0'}
      </span>
    </>
  );
  return (
    <div className={styles.card}>
      {onClick ? (
        <button type="button" className={styles.person} onClick={onClick}>
          {person}
        </button>
      ) : (
        <div className={styles.person}>{person}</div>
      )}
      {action}
    </div>
  );
}

/** Placeholder cards, as tall as those with a button and a short text. */
export const PeopleToCome = () => (
  <StripToCome>
    {[1, 2, 3].map((place) => (
      <li key={place}>
        <PersonCard picture="" name="" detail="" action={<span className={styles.buttonToCome} />} />
      </li>
    ))}
  </StripToCome>
);
