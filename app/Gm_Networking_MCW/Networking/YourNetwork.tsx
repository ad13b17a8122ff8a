import { ChevronRight } from 'lucide-react';
import { LocalSyncNetworkCount } from '../../Gm_Networking_MCS/localTables';
import { LocalLoginDetails, LocalSchools } from '../../Gm_Profile_MCS/localTables';
import { useStoredList } from '../../runtime/questions/listState';
import { useLocalRows } from '../../runtime/questions/queries';
import { Card } from '../../ui/Card';
import { Picture } from '../../ui/Picture';
import { NetworkRings } from './NetworkRings';
import styles from './YourNetwork.module.css';

interface YourNetworkProps {
  CloseNetworkEvent(): void;
  SchoolNetworkEvent(): void;
  WiderNetworkEvent(): void;
}

/** How large the member's networks are, from the phone, and the ways into them. */
export function YourNetwork({ CloseNetworkEvent, SchoolNetworkEvent, WiderNetworkEvent }: YourNetworkProps) {
  const stored = useStoredList(LocalSyncNetworkCount);
  const counts = stored.is === 'ready' ? stored.rows[0] : undefined;
  const SchoolId = useLocalRows(LocalLoginDetails)?.[0]?.SchoolId ?? 0;
  const school = useStoredList(LocalSchools, { where: { Id: SchoolId } });
  const badge = school.is === 'ready' && SchoolId ? school.rows[0]?.BadgeURL : '';
  const { CloseNetworkCount = 0, SchoolNetworkCount = 0, WiderNetworkCount = 0 } = counts ?? {};
  const tiles = [
    { label: 'Close', count: CloseNetworkCount, colour: 'var(--accent)', open: CloseNetworkEvent },
    { label: 'School', count: SchoolNetworkCount, colour: 'var(--brand)', open: SchoolNetworkEvent },
    { label: 'Wider', count: WiderNetworkCount, colour: 'var(--mist)', open: WiderNetworkEvent },
  ];
  return (
    <Card>
      <NetworkRings Close={CloseNetworkCount} School={SchoolNetworkCount} Wider={WiderNetworkCount}>
        {badge && (
          <span className={styles.badge}>
            <Picture picture={badge} ratio="1" />
          </span>
        )}
      </NetworkRings>
      <ul className={styles.tiles}>
        {tiles.map(({ label, count, colour, open }) => (
          <li key={label}>
            <button type="button" className={styles.tile} onClick={open}>
              <strong>{counts ? count : '–'}</strong>
              <ChevronRight size={16} aria-hidden="true" />
              <span className={styles.label}>
                <span className={styles.dot} style={{ background: colour }} />
                {label}
              </span>
            </button>
          </li>
        ))}
      </ul>
    </Card>
  );
}
