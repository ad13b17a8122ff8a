import { ChevronDown } from 'lucide-react';
import { LocalFAQs } from '../../Gm_Profile_MCS/localTables';
import { useStoredList } from '../../runtime/questions/storedList';
import { Card } from '../../ui/frames/Card';
import { LinkedText } from '../../ui/frames/LinkedText';
import { StatedList } from '../../ui/lists/StatedList';
import { ListToCome } from '../../ui/lists/ToCome';
import styles from './pages.module.css';

export function FAQ() {
  const GetLocalFAQS = useStoredList(LocalFAQs, { orderBy: 'Index' });
  return (
    <StatedList list={GetLocalFAQS} empty="No questions yet." skeleton={<ListToCome isBare />}>
      {(entries) => (
        <Card isPadded={false}>
          {entries.map(({ Id, Question, Answer }) => (
            <details key={Id} className={styles.question}>
              <summary>
                <span>{Question}</span>
                <ChevronDown size={20} aria-hidden="true" />
              </summary>
              <p>
                <LinkedText>{Answer}</LinkedText>
              </p>
            </details>
          ))}
        </Card>
      )}
    </StatedList>
  );
}
