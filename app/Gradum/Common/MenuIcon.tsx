import { ArrowLeft, Menu } from 'lucide-react';
import { useUnreadChats } from '../../Gm_Chat_MCS/chatList';
import { useMember } from '../../Gm_Profile_MCS/member';
import { showSideMenu } from '../../runtime/screens/sideMenu';
import { IconButton } from '../../ui/buttons/IconButton';
import styles from './HeaderIcon.module.css';

/** Shows a back arrow if the screen has a way back, otherwise the menu button. */
export function MenuIcon({ BackEvent }: { BackEvent?(): void }) {
  const isMember = Boolean(useMember()?.userID);
  if (BackEvent) return <IconButton Icon={ArrowLeft} label="Back" onClick={BackEvent} />;
  return isMember ? <MembersMenu /> : <IconButton Icon={Menu} label="Menu" onClick={showSideMenu} />;
}

/** The menu button, with a dot if there are unread chats. */
function MembersMenu() {
  const isUnread = useUnreadChats() > 0;
  return (
    <span className={isUnread ? styles.unread : undefined}>
      <IconButton Icon={Menu} label="Menu" onClick={showSideMenu} />
      {isUnread && <span className="visually-hidden">Unread chats</span>}
    </span>
  );
}
