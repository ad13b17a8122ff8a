import { ArrowLeft, EllipsisVertical, Flag, Trash2 } from 'lucide-react';
import { useEffect, useRef, useState } from 'react';
import { deleteChat, useChat } from '../../Gm_Chat_MCS/chatList';
import { ReportMentor } from '../../Gm_Chat_MCS/chats';
import { joinOutboxes, outboxOf } from '../../Gm_Chat_MCS/outbox';
import { onFreeHeight } from '../../platform/keyboard';
import { closingIfLate } from '../../runtime/calls/onItsWay';
import { showFeedback } from '../../runtime/screens/feedback';
import { thisVisit } from '../../runtime/screens/navigation';
import { IconButton } from '../../ui/buttons/IconButton';
import { OptionRow } from '../../ui/forms/OptionRow';
import { OfflineBar } from '../../ui/frames/OfflineBar';
import { EnlargedPicture } from '../../ui/pictures/EnlargedPicture';
import { Portrait } from '../../ui/pictures/Picture';
import { BottomSheet } from '../../ui/sheets/BottomSheet';
import { ReportForm } from '../Networking/ReportForm';
import { ChatMessage } from './ChatMessage';
import styles from './ChatMessageMainBlock.module.css';
import { EndConversation } from './EndConversation';

interface ChatMessageMainBlockProps {
  ImgURL: string;
  UserName: string;
  SchoolName: string;
  ChatID: number;
  /** The other member; 0 if unknown. */
  ToUserID: number;
  /** Whether the conversation can be ended, as those of mentors and mentees can. */
  ChatClear: boolean;
  isEndChat: boolean;
  MemberEvent(UserID: number): void;
  GoBack(): void;
}

/** A conversation in full screen. The bar at the bottom stays directly above the keyboard. */
export function ChatMessageMainBlock({ ImgURL, UserName, SchoolName, ChatID, ToUserID, ChatClear, isEndChat, MemberEvent, GoBack }: ChatMessageMainBlockProps) {
  const [popup, open] = useState<'options' | 'report' | 'picture'>();
  const block = useRef<HTMLDivElement>(null);
  const chat = useChat(ChatID, ChatClear);
  const firstName = chat?.FName ?? UserName;
  const isEnded = chat?.IsConvEnded ?? isEndChat;
  const outbox = outboxOf({ ChatID, UserID: ToUserID, IsMentor: ChatClear });
  const close = () => open(undefined);

  useEffect(() => {
    if (ChatClear) void joinOutboxes(ChatID, ToUserID);
  }, [ChatID, ChatClear, ToUserID]);

  useEffect(
    () =>
      onFreeHeight((height) => {
        block.current!.style.height = `${height}px`;
        // The browser has scrolled the page to reveal the field, which is above the keyboard anyway.
        scrollTo(0, 0);
      }),
    [],
  );

  async function deleteConversation(): Promise<void> {
    const isStillHere = thisVisit();
    const goBack = () => isStillHere() && GoBack();
    await closingIfLate(deleteChat(ChatID, outbox), goBack);
    showFeedback('success', 'Deleted Successfully');
    goBack();
  }

  const portrait = <Portrait picture={ImgURL} name={UserName} />;

  return (
    <div ref={block} className={styles.conversation}>
      <header className={styles.header}>
        <div className={styles.bar}>
          <IconButton Icon={ArrowLeft} label="Back" onClick={GoBack} />
          <div className={styles.member}>
            {ImgURL ? (
              <button type="button" aria-label="Enlarge the picture" onClick={() => open('picture')}>
                {portrait}
              </button>
            ) : (
              portrait
            )}
            <div className={styles.names}>
              <h1 dir="auto">{UserName || 'Conversation'}</h1>
              <p>{SchoolName}</p>
              {ToUserID > 0 && <button type="button" className="covering" aria-label={`Profile of ${UserName}`} onClick={() => MemberEvent(ToUserID)} />}
            </div>
          </div>
          <IconButton Icon={EllipsisVertical} label="Options" onClick={() => open('options')} />
        </div>
        <OfflineBar />
      </header>
      <main className={styles.content}>
        {ChatClear && <EndConversation ChatID={ChatID} ToUserID={ToUserID} isEnded={isEnded} name={firstName} GoBack={GoBack} />}
        {/* This must not be remounted when the phone learns who the other member is: somebody may already be typing. */}
        <ChatMessage ChatID={ChatID} outbox={outbox} isEndChat={isEnded} name={firstName} />
      </main>

      {popup === 'options' && (
        <BottomSheet title={UserName} onClose={close}>
          <ul>
            {ToUserID > 0 && (
              <OptionRow Icon={Flag} isQuiet onClick={() => open('report')}>
                Report {firstName}
              </OptionRow>
            )}
            <OptionRow Icon={Trash2} isQuiet onClick={deleteConversation}>
              Delete conversation
            </OptionRow>
          </ul>
        </BottomSheet>
      )}
      {popup === 'report' && (
        <ReportForm
          subject={`member ${ToUserID}`}
          name={UserName}
          send={(report, deed) => ReportMentor(ToUserID, report, deed)}
          ClosePopup={() => open('options')}
          ReportSuccessEvent={GoBack}
        />
      )}
      {popup === 'picture' && <EnlargedPicture picture={ImgURL} onClose={close} />}
    </div>
  );
}
