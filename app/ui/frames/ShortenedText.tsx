import { useVisitState } from '../../runtime/screens/visitState';
import { beginningOf } from '../../runtime/texts/format';
import { LinkedText } from './LinkedText';
import styles from './ShortenedText.module.css';

interface ShortenedTextProps {
  /** Must be different for each text on a screen. */
  name: string;
  /** How many characters are shown at first. */
  length: number;
  /** The text of the button at the end, including the space before it. */
  more: string;
  less: string;
  children: string;
}

/** A text by a member, cut after some characters, with a button to read on. */
export function ShortenedText({ name, length, more, less, children }: ShortenedTextProps) {
  const [isWhole, setIsWhole] = useVisitState(`${name} is whole`, children.length <= length);
  return (
    <p className={styles.text} dir="auto">
      <LinkedText length={isWhole ? undefined : beginningOf(children, length).length}>{children}</LinkedText>
      {!isWhole && '...'}
      {children.length >= length && (
        <button type="button" className={styles.switch} onClick={() => setIsWhole(!isWhole)} aria-expanded={isWhole}>
          {isWhole ? less : more}
        </button>
      )}
    </p>
  );
}
