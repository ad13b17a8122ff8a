import { useVisitState } from '../../runtime/screens/visitState';
import { Card } from '../../ui/Card';
import styles from './SchoolStory.module.css';

const lengthAtFirst = 300;

export function SchoolStory({ SchoolDescription }: { SchoolDescription: string }) {
  const [isOpen, setIsOpen] = useVisitState('whole story', false);
  if (!SchoolDescription) return null;
  const isLong = SchoolDescription.length > lengthAtFirst;
  return (
    <Card>
      <p className={styles.story}>
        {isOpen ? SchoolDescription : SchoolDescription.slice(0, lengthAtFirst)}
        {isLong && (
          <button type="button" className={styles.more} onClick={() => setIsOpen(!isOpen)} aria-expanded={isOpen}>
            {isOpen ? ' less' : '...more'}
          </button>
        )}
      </p>
    </Card>
  );
}
