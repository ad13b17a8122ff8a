import { ChevronLeft, ChevronRight } from 'lucide-react';
import { type RefObject, useEffect, useState } from 'react';
import { dragAlong } from './dragAlong';
import styles from './Strip.module.css';

/** Arrows to scroll a strip with a mouse. Each is shown only if there is more on its side. */
export function StripArrows({ strip }: { strip: RefObject<HTMLElement | null> }) {
  const [isAtStart, setIsAtStart] = useState(true);
  const [isAtEnd, setIsAtEnd] = useState(true);

  useEffect(() => {
    const element = strip.current!;
    const look = () => {
      setIsAtStart(element.scrollLeft < 1);
      setIsAtEnd(element.scrollLeft + element.clientWidth > element.scrollWidth - 1);
    };
    const sizes = new ResizeObserver(look);
    for (const one of [element, ...element.children]) sizes.observe(one);
    element.addEventListener('scroll', look);
    const stopDragging = dragAlong(element);
    return () => {
      sizes.disconnect();
      element.removeEventListener('scroll', look);
      stopDragging();
    };
  }, [strip]);

  const turn = (direction: number) => strip.current!.scrollBy({ left: direction * strip.current!.clientWidth * 0.8, behavior: 'smooth' });
  return (
    <>
      {!isAtStart && (
        <button type="button" className={styles.arrow} onClick={() => turn(-1)} tabIndex={-1} aria-label="Scroll left">
          <ChevronLeft size={20} aria-hidden="true" />
        </button>
      )}
      {!isAtEnd && (
        <button type="button" className={`${styles.arrow} ${styles.on}`} onClick={() => turn(1)} tabIndex={-1} aria-label="Scroll right">
          <ChevronRight size={20} aria-hidden="true" />
        </button>
      )}
    </>
  );
}
