import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { useVisitMemory } from '../../runtime/screens/visitState';
import styles from './Strip.module.css';
import { StripArrows } from './StripArrows';

interface StripProps {
  /** Tells the strips of a screen apart. */
  name: string;
  /** List items. */
  children: ReactNode;
}

/** Tiles beside each other, for a finger or a mouse to push along. Whoever comes back to the screen finds it where it was left. */
export function Strip({ name, children }: StripProps) {
  const ref = useRef<HTMLUListElement>(null);
  const { recall, keep } = useVisitMemory<number>(`strip ${name}`);
  useLayoutEffect(() => {
    const strip = ref.current!;
    strip.scrollLeft = recall() ?? 0;
    return () => keep(strip.scrollLeft);
  }, [recall, keep]);
  return (
    <div className={styles.place}>
      <ul ref={ref} className={styles.strip}>
        {children}
      </ul>
      {matchMedia('(hover: hover) and (pointer: fine)').matches && <StripArrows strip={ref} />}
    </div>
  );
}

/** Stands in the strip's place while its tiles are loading. */
export const StripToCome = ({ children }: { children: ReactNode }) => <ul className={styles.strip}>{children}</ul>;
