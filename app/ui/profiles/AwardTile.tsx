/*
 * Shows a rosette, two lines of text and an optional end piece. With `onClick`, the texts become a
 * button and a chevron hints at it, unless `action` takes the chevron's place.
 */
import { ChevronRight } from 'lucide-react';
import type { ReactNode } from 'react';
import styles from './AwardTile.module.css';

interface AwardTileProps {
  title: string;
  /** Who gave it, and when. */
  detail: string;
  /** Opens the document. */
  onClick?(): void;
  /** A button at the end of the tile. */
  action?: ReactNode;
}

/** An award or a certificate. */
export function AwardTile({ title, detail, onClick, action }: AwardTileProps) {
  // Shared by the button and the paragraph. Each text finds its own direction, so a title in
  // Arabic can stand above a detail in English.
  const texts = (
    <>
      <strong dir="auto">{title}</strong>
      <span dir="auto">{detail}</span>
    </>
  );
  // `action` is a sibling of the opener, not inside it, because a button must not contain another.
  return (
    <div className={styles.tile}>
      <Rosette />
      {onClick ? (
        <button type="button" className={`${styles.texts} ${styles.opener}`} onClick={onClick}>
          {texts}
        </button>
      ) : (
        <p className={styles.texts}>{texts}</p>
      )}
      {action ? <div className={styles.action}>{action}</div> : onClick && <ChevronRight size={20} aria-hidden="true" />}
    </div>
  );
}

/**
 * Twelve angles in radians, 30 degrees apart. Petal 3 is at a quarter turn, so its centre is (22,
 * 38), below the middle, because `y` grows downwards.
 */
const petals = Array.from({ length: 12 }, (_, petal) => (petal * Math.PI) / 6);

/**
 * Later shapes cover earlier ones: the discs hide the petals' inner halves, and the petals hide
 * the tops of the ribbons.
 */
const Rosette = () => (
  <svg className={styles.rosette} viewBox="0 0 44 56" aria-hidden="true">
    <path d="M11 34L5 53l7-2 4 5 6-18z" fill="#19818d" />
    <path d="M33 34l6 19-7-2-4 5-6-18z" fill="#0f766f" />
    {petals.map((angle) => (
      <circle key={angle} cx={22 + 16 * Math.cos(angle)} cy={22 + 16 * Math.sin(angle)} r="5.5" fill="#3cc9c0" />
    ))}
    <circle cx="22" cy="22" r="17" fill="#3cc9c0" />
    <circle cx="22" cy="22" r="12.5" fill="#ffb84d" />
    <path d="M22 14l2.4 5 5.6.7-4.1 3.8 1 5.5-4.9-2.7-4.9 2.7 1-5.5-4.1-3.8 5.6-.7z" fill="#ffffff" />
  </svg>
);
