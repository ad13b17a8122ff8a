import { ChevronRight, Pencil } from 'lucide-react';
import type { ReactNode } from 'react';
import { Card } from '../frames/Card';
import { Portrait } from '../pictures/Picture';
import styles from './ProfileHeader.module.css';

interface ProfileFigure {
  /** `undefined` until it is known. */
  count: number | undefined;
  /** The counted things, as in "groups". */
  label: string;
  /** Opens the list of what is counted. */
  onClick?(): void;
}

interface ProfileHeaderProps {
  picture: string;
  name: string;
  /** The badge of the member's school. */
  badge?: string;
  /** Shown under the name: the job title and the school. */
  lines: string[];
  /** A button for more options, beside the name. */
  options?: ReactNode;
  /** Only for the member's own profile. */
  onEditPicture?(): void;
  figures: ProfileFigure[];
  /** How the member and the reader are connected, shown beside the figures. */
  action?: ReactNode;
  /** Shown under the figures. */
  children?: ReactNode;
}

/** The card at the top of a profile. */
export function ProfileHeader({ picture, name, badge, lines, options, onEditPicture, figures, action, children }: ProfileHeaderProps) {
  const portrait = <Portrait picture={picture} name={name} badge={badge} size={80} />;
  return (
    <Card isPadded={false}>
      <Waves />
      <div className={styles.content}>
        <div className={styles.member}>
          {onEditPicture ? (
            <button type="button" className={styles.portrait} onClick={onEditPicture} aria-label="Change your picture">
              {portrait}
              <span className={styles.pencil}>
                <Pencil size={16} aria-hidden="true" />
              </span>
            </button>
          ) : (
            <span className={styles.portrait}>{portrait}</span>
          )}
          <div className={styles.names}>
            <h2 dir="auto">{name || ' '}</h2>
            {lines.filter(Boolean).map((line) => (
              <span key={line} dir="auto">
                {line}
              </span>
            ))}
          </div>
          {options && <div className={styles.options}>{options}</div>}
        </div>
        <div className={styles.figures}>
          {figures.map((figure) => (
            <Figure key={figure.label} {...figure} />
          ))}
          {action && <div className={styles.action}>{action}</div>}
        </div>
        {children}
      </div>
    </Card>
  );
}

function Figure({ count, label, onClick }: ProfileFigure) {
  const texts = (
    <span>
      <strong>{count ?? '–'}</strong> {label}
    </span>
  );
  if (!onClick) return <p className={styles.figure}>{texts}</p>;
  return (
    <button type="button" className={`${styles.figure} ${styles.way}`} onClick={onClick}>
      {texts}
      <ChevronRight size={20} aria-hidden="true" />
    </button>
  );
}

const Waves = () => (
  <svg className={styles.waves} viewBox="0 0 358 66" preserveAspectRatio="xMidYMid slice" aria-hidden="true">
    <path d="M0 0h358v66H0z" fill="#c9f1ed" />
    <circle cx="286" cy="12" r="20" fill="#f4fffd" />
    <path d="M0 32q60-30 130-6t130 4 98-2v38H0z" fill="#98e3dd" />
    <path d="M0 55q90-20 180-14t178 6v19H0z" fill="#55d1c9" />
    <path d="M0 61q70-8 150 0t208-4v9H0z" fill="#19818d" />
  </svg>
);
