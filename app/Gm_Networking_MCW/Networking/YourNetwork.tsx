/*
 * Draws the three network sizes twice, as rings around the school's badge and as tiles that open
 * each network. The counts and the school come from separate sources that may arrive at different
 * times, so each has its own fallback.
 */
import { ChevronRight } from 'lucide-react';
import { useNetworkCounts } from '../../Gm_Networking_MCS/networkCounts';
import { LocalSchools } from '../../Gm_Profile_MCS/localTables';
import { useMember } from '../../Gm_Profile_MCS/member';
import { useStoredList } from '../../runtime/questions/storedList';
import { Card } from '../../ui/frames/Card';
import { Picture } from '../../ui/pictures/Picture';
import { NetworkRings } from './NetworkRings';
import styles from './YourNetwork.module.css';

interface YourNetworkProps {
  CloseNetworkEvent(): void;
  SchoolNetworkEvent(): void;
  WiderNetworkEvent(): void;
}

/** The sizes of the member's networks, as stored on the phone, with links to each. */
export function YourNetwork({ CloseNetworkEvent, SchoolNetworkEvent, WiderNetworkEvent }: YourNetworkProps) {
  const counts = useNetworkCounts();
  // 0 stands for a member who isn't loaded or has no school.
  const SchoolId = useMember()?.SchoolId ?? 0;
  // Hooks have to run on every render, so the query is made for 0 too and its result is ignored
  // below.
  const school = useStoredList(LocalSchools, { where: { Id: SchoolId } });
  // A ready list may lack the school, hence the optional access; without a badge the rings stay
  // empty in the middle.
  const badge = school.is === 'ready' && SchoolId ? school.rows[0]?.BadgeURL : '';
  // The zeros give the rings something to draw before the counts are known. The tiles check counts
  // itself and show a dash, so that unknown isn't mistaken for none.
  const { CloseNetworkCount = 0, SchoolNetworkCount = 0, WiderNetworkCount = 0 } = counts ?? {};
  // The colours match no prop of NetworkRings, so a change to them has to be compared with the
  // rings by eye.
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
                <span className="visually-hidden"> network</span>
              </span>
            </button>
          </li>
        ))}
      </ul>
    </Card>
  );
}
