import { useChat } from '../../Gm_Chat_MCS/chatList';
import { fullName } from '../../Gm_Networking_MCS/people';
import { ChatMessageMainBlock } from '../../Gm_Networking_MCW/Chat/ChatMessageMainBlock';
import { LayoutBlank } from '../Common/LayoutBlank';
import { openMember } from '../openMember';
import { leave } from '../screens';

export function ChatWithUser({ ChatID }: { ChatID: number }) {
  const chat = useChat(ChatID);
  return (
    <LayoutBlank>
      <ChatMessageMainBlock
        ImgURL={chat?.Column1 ?? ''}
        UserName={chat ? fullName(chat) : ''}
        SchoolName={chat?.SCHOOLNAME ?? ''}
        ChatID={ChatID}
        ToUserID={chat?.UserID ?? 0}
        ChatClear={chat?.IsMentor ?? false}
        isEndChat={chat?.IsConvEnded ?? false}
        MemberEvent={(UserID) => openMember({ UserID })}
        GoBack={() => leave('ChatWithUser')}
      />
    </LayoutBlank>
  );
}
