import { useUnreadChats } from '../../Gm_Chat_MCS/chatList';
import { useSideMenu } from '../../runtime/screens/sideMenu';
import { Count } from '../../ui/frames/Count';

const Unread = () => <Count of={useUnreadChats()} what="unread" />;

/** In the side menu, where every screen has it ready: it asks only while somebody sees it. */
export const UnreadChats = () => useSideMenu() && <Unread />;
