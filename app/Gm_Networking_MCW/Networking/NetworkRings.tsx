import { type ReactNode, useState } from 'react';
import styles from './NetworkRings.module.css';

interface Ring {
  name: string;
  percent: number;
  radius: number;
  width: number;
  colour: string;
}

interface NetworkRingsProps {
  Close: number;
  School: number;
  Wider: number;
  /** Shown in the middle until a ring is touched. */
  children: ReactNode;
}

/** Compares the sizes of the close, school and wider networks. Each ring starts at twelve o'clock. */
export function NetworkRings({ Close, School, Wider, children }: NetworkRingsProps) {
  const [touched, setTouched] = useState<Ring>();
  const rings: Ring[] = [
    { name: 'Wider', percent: 100, radius: 105.5, width: 25, colour: 'var(--mist)' },
    { name: 'School', percent: shareOf(School, Wider), radius: 80.5, width: 23, colour: 'var(--brand)' },
    { name: 'Close', percent: shareOf(Close, Wider), radius: 58, width: 18, colour: 'var(--accent)' },
  ];
  return (
    <div className={styles.chart}>
      <svg viewBox="-118 -118 236 236" role="img" aria-label={rings.map(({ name, percent }) => `${name} ${percent}%`).join(', ')}>
        {rings.map((ring) => (
          <g key={ring.name} fill="none" stroke={ring.colour} strokeWidth={ring.width} onPointerDown={() => setTouched(ring)}>
            <circle r={ring.radius} opacity="0.3" />
            {ring.percent > 0 && <circle className={styles.arc} r={ring.radius} pathLength="100" strokeDasharray={`${Math.min(ring.percent, 100)} 100`} />}
          </g>
        ))}
      </svg>
      <div className={styles.middle}>
        {touched ? (
          <p style={{ color: touched.name === 'Wider' ? 'var(--ink-second)' : touched.colour }}>
            {touched.name}
            <strong>{touched.percent}%</strong>
          </p>
        ) : (
          children
        )}
      </div>
    </div>
  );
}

/** In whole percent, always rounded down. */
function shareOf(part: number, whole: number): number {
  return whole > 0 ? Math.floor((part * 100) / whole) : 0;
}
