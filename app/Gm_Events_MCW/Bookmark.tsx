import { Bookmark as Icon } from 'lucide-react';
import { type Event, SaveOnClick, UnSaveClick } from '../Gm_Events_MCS/events';
import { showFeedback } from '../runtime/screens/feedback';
import { ignoreSecondTap } from '../runtime/screens/navigation';
import { IconButton } from '../ui/buttons/IconButton';
import styles from './Bookmark.module.css';

/** Saves an event, or removes it from the saved ones. */
export function Bookmark({ event, look }: { event: Event; look?: 'rose' }) {
  const { EventName, IsSaved } = event;

  async function toggle(): Promise<void> {
    void ignoreSecondTap();
    await (IsSaved ? UnSaveClick(event) : SaveOnClick(event));
    showFeedback('success', IsSaved ? 'Removed Successfully' : 'Saved Successfully');
  }

  return (
    <span className={IsSaved ? styles.saved : ''}>
      <IconButton Icon={Icon} label={`${IsSaved ? 'Remove from saved' : 'Save'}: ${EventName}`} look={look} isInstant onClick={toggle} />
    </span>
  );
}
