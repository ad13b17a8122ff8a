import { SpinLoading } from 'antd-mobile';
import { useEffect, useRef } from 'react';
import type { RestOfList } from '../runtime/listState';
import { ActionButton } from './ActionButton';
import styles from './RowsToCome.module.css';

/** So early does the next page load that most members never see the end of the one before. */
const ahead = '800px';

/** Stands after the last row that is there, and asks for the next ones. */
export function RowsToCome({ rest }: { rest: RestOfList }) {
  const end = useRef<HTMLDivElement>(null);
  const { is, load } = rest;
  useEffect(() => {
    if (is !== 'to come') return;
    // A busy phone tells of several moments at once.
    const observer = new IntersectionObserver((moments) => moments.some(({ isIntersecting }) => isIntersecting) && load(), { rootMargin: ahead });
    observer.observe(end.current!);
    return () => observer.disconnect();
  }, [is, load]);

  if (is === 'failed') {
    return (
      <div className={styles.end} role="alert">
        <p>The rest could not be loaded.</p>
        <ActionButton look="pill" onClick={load}>
          Try again
        </ActionButton>
      </div>
    );
  }
  return (
    <div ref={end} className={styles.end}>
      <output className={styles.spinner} aria-label="Loading more">
        <SpinLoading style={{ '--size': '24px' }} />
      </output>
    </div>
  );
}
