import { CalendarDays, GraduationCap, House, Newspaper, UsersRound, Waypoints } from 'lucide-react';
import { useNavigation } from 'react-router';
import { openTab } from '../screens';
import { useMentoring } from '../useMentoring';
import styles from './BottomBar.module.css';
import { useScreenOnShow } from './screenOnShow';

const areas = [
  { label: 'Home', Icon: House, open: () => openTab('Home') },
  { label: 'Network', Icon: Waypoints, open: () => openTab('Network') },
  { label: 'Feed', Icon: Newspaper, open: () => openTab('Feeds') },
  { label: 'Groups', Icon: UsersRound, open: () => openTab('Groups') },
  { label: 'Events', Icon: CalendarDays, open: () => openTab('Events') },
];

const scrollToTop = () => scrollTo({ top: 0, behavior: 'smooth' });

interface NavigationProps {
  /** The tab that this screen belongs to, counted from 1, or 0 for none. */
  ActiveItem: number;
}

/** The tabs for the main parts of the app. */
export function Navigation({ ActiveItem }: NavigationProps) {
  const tabs = [...areas, { label: 'Mentoring', Icon: GraduationCap, open: useMentoring(0, openTab) }];
  // Only the main screens of the tabs have no way back.
  const isMain = !useScreenOnShow().BackEvent;
  const isLeaving = useNavigation().state !== 'idle';
  return (
    <nav data-foot className={`${styles.bar} ${styles.tabs}`} aria-label="Main">
      {tabs.map(({ label, Icon, open }, index) => {
        const isHere = index + 1 === ActiveItem;
        // While another tab is loading, a tap on the current one opens it again, so that the member stays here.
        const tapped = isHere && isMain && !isLeaving ? scrollToTop : open;
        return (
          <button key={label} type="button" className={styles.tab} onClick={tapped} aria-current={isHere ? (isMain ? 'page' : true) : undefined}>
            <Icon aria-hidden="true" />
            {label}
          </button>
        );
      })}
    </nav>
  );
}
