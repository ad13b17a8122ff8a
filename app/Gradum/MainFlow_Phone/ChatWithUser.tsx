import { ChatMessageMainBlock } from '../../Gm_Networking_MCW/Chat/ChatMessageMainBlock';
import type { PropsOf } from '../../runtime/screens/navigation';
import { LayoutBlank } from '../Common/LayoutBlank';
import { goBack, type Screens } from '../screens';

/** Where somebody came from, such as the list of conversations or a member of a network. */
const back = () => goBack('Chat');

export function ChatWithUser({ imgURL, Username, schoolname, ChatID, ToUserID, ChatClear, isEndChat }: PropsOf<Screens['ChatWithUser']>) {
  return (
    <LayoutBlank BackEvent={back}>
      <ChatMessageMainBlock
        ImgURL={imgURL}
        UserName={Username}
        SchoolName={schoolname}
        ChatID={ChatID}
        ToUserID={ToUserID}
        ChatClear={ChatClear}
        isEndChat={isEndChat}
        GoBack={back}
      />
    </LayoutBlank>
  );
}
