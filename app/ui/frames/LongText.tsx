import { useLayoutEffect, useRef, useState } from 'react';
import { useVisitState } from '../../runtime/screens/visitState';
import { LinkedText } from './LinkedText';
import styles from './LongText.module.css';

interface LongTextProps {
  /** Must be different for each text on a screen. */
  name: string;
  /** How many lines are shown at first. */
  lines: number;
  children: string;
}

/** A text by a member, cut after some lines, with a button to read on. */
export function LongText({ name, lines, children }: LongTextProps) {
  const ref = useRef<HTMLParagraphElement>(null);
  const [isOpen, setIsOpen] = useVisitState(`${name} is open`, false);
  const [isCut, setIsCut] = useState(false);

  useLayoutEffect(() => {
    const text = ref.current!;
    const measure = () => setIsCut(text.scrollHeight > text.clientHeight + 1);
    if (isOpen) return;
    measure();
    const observer = new ResizeObserver(measure);
    observer.observe(text);
    return () => observer.disconnect();
  }, [isOpen]);

  return (
    <div>
      <p ref={ref} className={isOpen ? styles.text : `${styles.text} ${styles.cut}`} style={{ WebkitLineClamp: lines }} dir="auto">
        <LinkedText>{children}</LinkedText>
      </p>
      {(isCut || isOpen) && (
        <button type="button" className={styles.more} onClick={() => setIsOpen(!isOpen)} aria-expanded={isOpen}>
          {isOpen ? 'Read less' : 'Read more'}
        </button>
      )}
    </div>
  );
}
