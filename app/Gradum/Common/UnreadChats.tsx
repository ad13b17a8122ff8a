import { useUnreadChats } from '../../Gm_Chat_MCS/chatList';
import { useSideMenu } from '../../runtime/screens/sideMenu';
import { Count } from '../../ui/frames/Count';

const Unread = () => <Count of={useUnreadChats()} what="unread" />;

/** The number of unread chats. Every screen contains the side menu, so the number is loaded only while the menu is open. */
export const UnreadChats = () => useSideMenu() && <Unread />;
