import type { ListedChat } from '../../Gm_Chat_MCS/chatList';
import { fullName } from '../../Gm_Networking_MCS/people';
import { clockTime, dayInWords, parseServerTime } from '../../runtime/texts/format';
import { useMinute } from '../../runtime/texts/useMinute';
import { Count } from '../../ui/frames/Count';
import { OneLine } from '../../ui/frames/OneLine';
import { ListRow } from '../../ui/lists/ListRow';
import { Portrait } from '../../ui/pictures/Picture';
import styles from './ChatRow.module.css';

/** A conversation in the list, with its newest message. */
export function ChatRow({ chat, onClick }: { chat: ListedChat; onClick(): void }) {
  useMinute();
  const { Column1, BadgeURL, LastMessage, LastMessageOn, IsLastOwn, IsConvEnded, UnreadCount, Unsent } = chat;
  const name = fullName(chat);
  const sent = parseServerTime(LastMessageOn);
  const day = dayInWords(sent);
  return (
    <ListRow
      picture={<Portrait picture={Column1} name={name} badge={BadgeURL} size={52} />}
      title={
        <OneLine
          isName
          isApart
          rest={<span className={UnreadCount ? `${styles.time} ${styles.new}` : styles.time}>{day === 'Today' ? clockTime(sent) : day}</span>}
        >
          {name}
        </OneLine>
      }
      detail={
        <OneLine isApart rest={UnreadCount > 0 && <Count of={UnreadCount} what="unread" />}>
          <span className={UnreadCount ? `${styles.message} ${styles.unread}` : styles.message}>
            {Unsent ? <strong className={styles.waiting}>{Unsent}: </strong> : IsLastOwn && !IsConvEnded && 'You: '}
            {IsConvEnded && !Unsent ? 'This conversation has ended.' : LastMessage}
          </span>
        </OneLine>
      }
      onClick={onClick}
    />
  );
}
