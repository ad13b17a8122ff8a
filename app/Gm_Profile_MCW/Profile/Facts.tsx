import type { ReactNode } from 'react';
import styles from './Facts.module.css';
import { NothingYet } from './NothingYet';

/** Details as name and value. Empty ones are left out. */
export function Facts({ facts }: { facts: Record<string, ReactNode> }) {
  const known = Object.entries(facts).filter(([, value]) => value);
  if (!known.length) return <NothingYet />;
  return (
    <dl className={styles.facts}>
      {known.map(([name, value]) => (
        <div key={name}>
          <dt>{name}</dt>
          <dd dir="auto">{value}</dd>
        </div>
      ))}
    </dl>
  );
}
