import type { ReactNode } from 'react';
import { type ListedChat as Conversation, useChats } from '../../Gm_Chat_MCS/chatList';
import { fullName } from '../../Gm_Networking_MCS/people';
import { canWriteToNetwork, isOldEnoughToMentor } from '../../Gm_Profile_MCS/age';
import { useMember } from '../../Gm_Profile_MCS/member';
import { filtered, type ListState } from '../../runtime/questions/listState';
import { useVisitState } from '../../runtime/screens/visitState';
import { isNameOf } from '../../runtime/texts/search';
import { Card } from '../../ui/frames/Card';
import { Segments } from '../../ui/frames/Segments';
import { Stack } from '../../ui/frames/Stack';
import { LongList } from '../../ui/lists/LongList';
import { SearchField } from '../../ui/lists/SearchField';
import { StatedList } from '../../ui/lists/StatedList';
import { ChatRow } from './ChatRow';
import { FirstMessage, noMessages, type Tab, type WaysToWrite } from './FirstMessage';

interface ChatProps extends WaysToWrite {
  /** Opens with the conversations of mentors and mentees instead of those in the member's networks. */
  isMentorTab: boolean;
  ChatEvent(chat: Conversation): void;
}

const labels: Record<Tab, string> = { mentees: 'My Mentees', mentors: 'My Mentors', networks: 'My Networks' };

function tabOf({ IsMentor, MENTORID, UserID }: Conversation): Tab {
  if (!IsMentor) return 'networks';
  return MENTORID === UserID ? 'mentors' : 'mentees';
}

export function Chat({ isMentorTab, ChatEvent, ...waysToWrite }: ChatProps) {
  const member = useMember();
  const [tab, setTab] = useVisitState<Tab>('chat tab', isMentorTab ? 'mentees' : 'networks');
  const chats = useChats();
  if (!member) return null;

  const rowsOf = (name: Tab) => (chats.is === 'ready' ? chats.rows.filter((chat) => tabOf(chat) === name) : []);
  const isOlder = isOldEnoughToMentor(member.DOB);
  const isThere = { mentees: isOlder, mentors: !isOlder || rowsOf('mentors').length > 0, networks: canWriteToNetwork(member.DOB) };
  const tabs = (Object.keys(labels) as Tab[]).filter((name) => isThere[name]);
  const chosen = tabs.includes(tab) ? tab : tabs[0]!;
  return (
    <Segments
      label="Chats"
      segments={tabs.map((name) => ({ name, label: labels[name], count: rowsOf(name).filter(({ UnreadCount }) => UnreadCount > 0).length }))}
      chosen={chosen}
      onChoose={setTab}
    >
      <ChatTab
        key={chosen}
        name={chosen}
        chats={filtered(chats, (chat) => tabOf(chat) === chosen)}
        empty={<FirstMessage tab={chosen} {...waysToWrite} />}
        ChatEvent={ChatEvent}
      />
    </Segments>
  );
}

interface ChatTabProps extends Pick<ChatProps, 'ChatEvent'> {
  name: string;
  chats: ListState<Conversation>;
  empty: ReactNode;
}

function ChatTab({ name, chats, empty, ChatEvent }: ChatTabProps) {
  const [Search, setSearch] = useVisitState(`${name} search`, '');
  const isFound = (chat: Conversation) => isNameOf(Search, fullName(chat));
  return (
    <Stack>
      {(Search || chats.is !== 'empty') && <SearchField label="Search Name" maxLength={50} value={Search} onChange={setSearch} />}
      <StatedList list={filtered(chats, isFound)} empty={Search ? noMessages : empty} searchText={Search}>
        {(rows) => (
          <Card isPadded={false}>
            <LongList rows={rows}>{(chat) => <ChatRow key={chat.ChatID} chat={chat} onClick={() => ChatEvent(chat)} />}</LongList>
          </Card>
        )}
      </StatedList>
    </Stack>
  );
}
