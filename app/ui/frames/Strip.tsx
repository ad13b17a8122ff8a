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
  const position = useRef(0);
  const { recall, keep } = useVisitMemory<number>(`strip ${name}`);
  useLayoutEffect(() => {
    const strip = ref.current!;
    position.current = recall() ?? 0;
    strip.scrollLeft = position.current;
    return () => keep(strip.scrollLeft);
  }, [recall, keep]);
  // The browser keeps the first tile in place when others are added before it. At the start of the strip, this would hide them.
  useLayoutEffect(() => {
    if (!position.current) ref.current!.scrollLeft = 0;
  });
  return (
    <div className={styles.place}>
      <ul
        ref={ref}
        className={styles.strip}
        onScroll={({ currentTarget }) => {
          position.current = currentTarget.scrollLeft;
        }}
      >
        {children}
      </ul>
      {matchMedia('(hover: hover) and (pointer: fine)').matches && <StripArrows strip={ref} />}
    </div>
  );
}

/** A placeholder while the tiles are loading. */
export const StripToCome = ({ children }: { children: ReactNode }) => <ul className={`${styles.strip} ${styles.toCome}`}>{children}</ul>;
