import { useVisitState } from '../../runtime/screens/visitState';
import { beginningOf } from '../../runtime/texts/format';
import { LinkedText } from './LinkedText';
import styles from './ShortenedText.module.css';

interface ShortenedTextProps {
  /** Tells the texts of a screen apart. */
  name: string;
  /** How many characters stand there at first. */
  length: number;
  /** What the switch after the text says, with the space before it. */
  more: string;
  less: string;
  children: string;
}

/** What somebody wrote, cut after some characters until one wants to read on. */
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
