import { Card } from '../frames/Card';
import { Portrait } from '../pictures/Picture';
import { ListRow } from './ListRow';
import styles from './ToCome.module.css';

/** A grey line as a placeholder for a text. */
export const TextToCome = ({ width = '60%' }: { width?: string }) => <span className={styles.text} style={{ width }} />;

interface ListToComeProps {
  length?: number;
  /** For rows without a portrait. */
  isBare?: boolean;
  /** For groups: their pictures are square, while people's are round. */
  isSquare?: boolean;
}

/** Placeholder rows, as tall as the real ones. */
export function ListToCome({ length = 5, isBare = false, isSquare = false }: ListToComeProps) {
  const picture = isSquare ? <span className={styles.square} /> : <Portrait picture="" name="" />;
  return (
    <Card isPadded={false}>
      <ul>
        {Array.from({ length }, (_, row) => (
          <ListRow key={row} picture={!isBare && picture} title={<TextToCome width="45%" />} detail={<TextToCome width="70%" />} />
        ))}
      </ul>
    </Card>
  );
}
