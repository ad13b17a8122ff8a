import { useChats } from '../../Gm_Chat_MCS/chatList';
import type { Chat as Conversation } from '../../Gm_Chat_MCS/chats';
import { isOfMentorsAge, writesToNetwork } from '../../Gm_Profile_MCS/age';
import { LocalLoginDetails } from '../../Gm_Profile_MCS/localTables';
import { listOf } from '../../runtime/listState';
import { useLocalRows } from '../../runtime/queries';
import { useVisitState } from '../../runtime/visitState';
import { Card } from '../../ui/Card';
import { SearchField } from '../../ui/SearchField';
import { Segments } from '../../ui/Segments';
import { Stack } from '../../ui/Stack';
import { StatedList } from '../../ui/StatedList';
import { ChatRow } from './ChatRow';

interface ChatProps {
  /** Begins with the conversations of mentors and mentees. */
  isMentorTab: boolean;
  ChatEvent(chat: Conversation): void;
}

/** The member's conversations. */
export function Chat({ isMentorTab, ChatEvent }: ChatProps) {
  const member = useLocalRows(LocalLoginDetails)?.[0];
  const [tab, setTab] = useVisitState<'mentors' | 'networks'>('chat tab', isMentorTab ? 'mentors' : 'networks');
  const chats = useChats();
  if (!member) return null;

  const hasNetworks = writesToNetwork(member.DOB);
  const chosen = hasNetworks ? tab : 'mentors';
  const rowsOf = (name: typeof tab) => (chats.is === 'ready' ? chats.rows.filter(({ IsMentor }) => IsMentor === (name === 'mentors')) : []);
  const unreadIn = (name: typeof tab) => rowsOf(name).filter(({ UnreadCount }) => UnreadCount > 0).length;
  return (
    <Segments
      label="Chats"
      segments={[
        { name: 'mentors', label: isOfMentorsAge(member.DOB) ? 'My Mentees' : 'My Mentors', count: unreadIn('mentors') },
        ...(hasNetworks ? [{ name: 'networks' as const, label: 'My Networks', count: unreadIn('networks') }] : []),
      ]}
      chosen={chosen}
      onChoose={setTab}
    >
      <ChatTab key={chosen} name={chosen} chats={chats.is === 'ready' ? listOf(rowsOf(chosen)) : chats} ChatEvent={ChatEvent} />
    </Segments>
  );
}

function ChatTab({ name, chats, ChatEvent }: { name: string; chats: ReturnType<typeof useChats> } & Pick<ChatProps, 'ChatEvent'>) {
  const [Search, setSearch] = useVisitState(`${name} search`, '');
  const isFound = ({ FName }: Conversation) => FName.toLowerCase().includes(Search.toLowerCase());
  return (
    <Stack>
      <SearchField label="Search Name" value={Search} onChange={setSearch} />
      <StatedList list={chats.is === 'ready' ? listOf(chats.rows.filter(isFound)) : chats} empty="No messages">
        {(rows) => (
          <Card isPadded={false}>
            <ul>
              {rows.map((chat) => (
                <ChatRow key={chat.ChatID} chat={chat} onClick={() => ChatEvent(chat)} />
              ))}
            </ul>
          </Card>
        )}
      </StatedList>
    </Stack>
  );
}
