import { ChatMessageMainBlock } from '../../Gm_Networking_MCW/Chat/ChatMessageMainBlock';
import type { PropsOf } from '../../runtime/screens/navigation';
import { LayoutBlank } from '../Common/LayoutBlank';
import { leave, type Screens } from '../screens';

export const ChatWithUser = ({ imgURL, Username, schoolname, ChatID, ToUserID, ChatClear, isEndChat }: PropsOf<Screens['ChatWithUser']>) => (
  <LayoutBlank>
    <ChatMessageMainBlock
      ImgURL={imgURL}
      UserName={Username}
      SchoolName={schoolname}
      ChatID={ChatID}
      ToUserID={ToUserID}
      ChatClear={ChatClear}
      isEndChat={isEndChat}
      GoBack={() => leave('ChatWithUser')}
    />
  </LayoutBlank>
);
