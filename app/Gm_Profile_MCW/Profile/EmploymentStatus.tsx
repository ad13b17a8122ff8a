import { ChevronRight } from 'lucide-react';
import type { LocalProfileEmploymentStatus } from '../../Gm_Profile_MCS/localTables';
import type { RowOf } from '../../runtime/database/localTable';
import { inOneLine } from '../../runtime/texts/format';
import { Card } from '../../ui/frames/Card';
import styles from './EmploymentStatus.module.css';

interface EmploymentStatusProps {
  /** `undefined` if the member hasn't given a status. */
  EmploymentStatus: RowOf<typeof LocalProfileEmploymentStatus> | undefined;
  EmploymentStatusEditEvent(): void;
}

export function EmploymentStatus({ EmploymentStatus: status, EmploymentStatusEditEvent }: EmploymentStatusProps) {
  const { WorkingStatus, TotalYears = 0 } = status ?? {};
  const years = TotalYears === 1 ? '1 year' : `${TotalYears} years`;
  return (
    <Card isPadded={false}>
      <button type="button" className={styles.status} onClick={EmploymentStatusEditEvent}>
        <span className={styles.texts}>
          <strong>Employment status</strong>
          <span>{inOneLine(WorkingStatus, TotalYears ? years : '') || 'Not given yet'}</span>
        </span>
        <ChevronRight size={20} aria-hidden="true" />
      </button>
    </Card>
  );
}
