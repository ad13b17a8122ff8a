import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { useVisitMemory } from '../../runtime/screens/visitState';
import styles from './Strip.module.css';
import { StripArrows } from './StripArrows';

interface StripProps {
  /** Must be different for each strip on a screen. */
  name: string;
  /** List items. */
  children: ReactNode;
}

/** A row of tiles that scrolls sideways, by touch or mouse. Its position is restored when the user comes back to the screen. */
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

/** A placeholder while the tiles are loading. */
export const StripToCome = ({ children }: { children: ReactNode }) => <ul className={styles.strip}>{children}</ul>;
