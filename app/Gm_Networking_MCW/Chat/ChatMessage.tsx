import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { PostSendMessageRequest } from '../../Gm_Chat_IS/chats';
import { readOlder, useConversation } from '../../Gm_Chat_MCS/conversation';
import { useOutgoing, write } from '../../Gm_Chat_MCS/outbox';
import { useMember } from '../../Gm_Profile_MCS/member';
import { forgetDeeds, tryAgain } from '../../runtime/deeds/deeds';
import { filtered, listOf } from '../../runtime/questions/listState';
import { useAnnouncedArrivals } from '../../runtime/screens/useAnnounced';
import { dayInWords, parseServerTime } from '../../runtime/texts/format';
import { useMinute } from '../../runtime/texts/useMinute';
import { ActionButton } from '../../ui/buttons/ActionButton';
import { Spinner } from '../../ui/buttons/Spinner';
import { EntryBar } from '../../ui/forms/EntryBar';
import { StatedList } from '../../ui/lists/StatedList';
import styles from './ChatMessage.module.css';
import { MessageRow, type ShownMessage } from './MessageRow';

interface ChatMessageProps {
  ChatID: number;
  /** The lane in which its messages are sent. */
  outbox: string;
  isEndChat: boolean;
  /** The other member's first name. */
  name: string;
}

/** The messages of a conversation, and the bar to write one. */
export function ChatMessage({ ChatID, outbox, isEndChat, name }: ChatMessageProps) {
  useMinute();
  const { messages, hasOlder } = useConversation(ChatID);
  const outgoing = useOutgoing().filter(({ ConversationID }) => ConversationID === ChatID);
  const ownId = useMember()?.userID;
  useAnnouncedArrivals(
    filtered(messages, ({ SenderID }) => SenderID !== ownId),
    ({ MessageID }) => MessageID,
    ({ Message }) => `${name}: ${Message}`,
  );

  const received = messages.is === 'ready' ? messages.rows : [];
  const known = new Set(received.map(({ DraftID }) => DraftID));
  const shown: ShownMessage[] = [
    ...received.map((message) => ({ ...message, isOwn: message.SenderID === ownId })),
    ...outgoing.filter(({ DraftID }) => !known.has(DraftID)).map((message) => ({ ...message, isOwn: true, isUnsent: true })),
  ];

  return (
    <>
      <Thread newest={shown.at(-1)}>
        {hasOlder && (
          <div className={styles.more}>
            <ActionButton look="plain" onClick={() => readOlder(ChatID)}>
              View more
            </ActionButton>
          </div>
        )}
        <StatedList
          list={shown.length || messages.is === 'ready' ? listOf(shown) : messages}
          empty={isEndChat || !name ? '' : `Say hello to ${name}.`}
          skeleton={
            <span className={styles.more}>
              <Spinner />
            </span>
          }
        >
          {(rows) => (
            <ol className={styles.messages} aria-label="Messages">
              {rows.map((message, place) => {
                const day = dayInWords(parseServerTime(message.SentOn));
                const isNewDay = !place || day !== dayInWords(parseServerTime(rows[place - 1]!.SentOn));
                return (
                  <MessageRow
                    key={`${message.isOwn} ${message.DraftID}`}
                    message={message}
                    day={isNewDay ? day : ''}
                    onRetry={() => tryAgain(message.Lane!)}
                    onDelete={() => forgetDeeds({ DeedID: message.DeedID })}
                  />
                );
              })}
            </ol>
          )}
        </StatedList>
      </Thread>
      {isEndChat ? (
        <p className={styles.ended}>This conversation has ended.</p>
      ) : (
        <EntryBar
          draft={`message in conversation ${ChatID}`}
          label="Type Something here"
          maxLength={PostSendMessageRequest.fields.Message.most}
          onSend={(text) => write(ChatID, outbox, text)}
        />
      )}
    </>
  );
}

/** In pixels. A reader who is closer to the end than this is reading the newest message. */
const nearEnd = 40;

/**
 * Opens at its end, and stays in place while older messages load above. If the reader has scrolled up, a new message scrolls them back
 * to the end only if it is their own.
 */
function Thread({ newest, children }: { newest: ShownMessage | undefined; children: ReactNode }) {
  const thread = useRef<HTMLDivElement>(null);
  const height = useRef(0);
  const isOwn = newest?.isUnsent;

  useLayoutEffect(() => {
    const element = thread.current!;
    if (isOwn) element.scrollTop = 0;
    else if (element.scrollTop < -nearEnd) element.scrollTop -= element.scrollHeight - height.current;
  }, [newest?.DraftID]);
  useLayoutEffect(() => {
    height.current = thread.current!.scrollHeight;
  });

  return (
    <div ref={thread} className={styles.thread}>
      <div>{children}</div>
    </div>
  );
}
