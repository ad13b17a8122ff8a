import { ArrowLeft, Menu } from 'lucide-react';
import { useUnreadChats } from '../../Gm_Chat_MCS/chatList';
import { useMember } from '../../Gm_Profile_MCS/member';
import { showSideMenu } from '../../runtime/screens/sideMenu';
import { IconButton } from '../../ui/buttons/IconButton';
import styles from './HeaderIcon.module.css';

/** Leads back where the screen has a way back, and opens the side menu elsewhere. */
export function MenuIcon({ BackEvent }: { BackEvent?(): void }) {
  const isMember = Boolean(useMember()?.userID);
  if (BackEvent) return <IconButton Icon={ArrowLeft} label="Back" onClick={BackEvent} />;
  return isMember ? <MembersMenu /> : <IconButton Icon={Menu} label="Menu" onClick={showSideMenu} />;
}

/** Tells that a conversation in it waits to be read. */
function MembersMenu() {
  const isUnread = useUnreadChats() > 0;
  return (
    <span className={isUnread ? styles.unread : undefined}>
      <IconButton Icon={Menu} label="Menu" onClick={showSideMenu} />
      {isUnread && <span className="visually-hidden">Unread chats</span>}
    </span>
  );
}
