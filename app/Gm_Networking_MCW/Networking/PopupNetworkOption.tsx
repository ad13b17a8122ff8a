/*
 * Shows a bottom sheet of things to do with one member, and swaps it for a report form or a
 * confirmation when a row needs a second step. The state next picks which of the four views is
 * rendered, so one is on screen at a time. Connecting and removing close the popup before their
 * request starts, while blocking keeps its dialog until the request succeeds or closingIfLate lets
 * go of it. The caller owns the popup: it goes away when ClosePopup makes the caller stop
 * rendering it.
 */
import { Ban, Flag, MessageCircle, UserMinus, UserPlus } from 'lucide-react';
import { useState } from 'react';
import { blockMember, connect, disconnect } from '../../Gm_Networking_MCS/changeRelation';
import { fullName, type Person } from '../../Gm_Networking_MCS/people';
import { ReportUser } from '../../Gm_Networking_MCS/reports';
import { closingIfLate } from '../../runtime/calls/onItsWay';
import { showFeedback } from '../../runtime/screens/feedback';
import { thisVisit } from '../../runtime/screens/navigation';
import { inOneLine } from '../../runtime/texts/format';
import { OptionRow } from '../../ui/forms/OptionRow';
import { Portrait } from '../../ui/pictures/Picture';
import { BottomSheet } from '../../ui/sheets/BottomSheet';
import { ConfirmDialog } from '../../ui/sheets/ConfirmDialog';
import { ReportForm } from './ReportForm';

interface PopupNetworkOptionProps {
  person: Person;
  /** Leave it out if members can't be messaged from here. */
  OpenChatEvent?(person: Person): Promise<void>;
  /**
   * Called after ClosePopup once a block has gone through, for callers that have to leave or
   * refresh what they show.
   */
  UserBlockSuccessEvent?(): void;
  ClosePopup(): void;
}

/** Options for a member: message, connect, report, block. */
export function PopupNetworkOption({ person, OpenChatEvent, UserBlockSuccessEvent, ClosePopup }: PopupNetworkOptionProps) {
  // Undefined stands for the list of options, the view the popup starts with.
  const [next, setNext] = useState<'report' | 'remove' | 'block'>();
  const { FName, SchoolName, BatchName, IMAGEBINARY, BadgeURL, IsClose, IsPending, IsAsked, CanChat } = person;
  const name = fullName(person);
  // Cancelling a confirmation leads back to the options, not out of the popup.
  const showOptions = () => setNext(undefined);

  /** Closes the sheet first, because the list below shows the result. */
  function closingFirst(act: (person: Person) => Promise<unknown>): () => Promise<void> {
    // The person is held by this closure, so the request still has its subject after the popup is
    // gone.
    return async () => {
      ClosePopup();
      await act(person);
    };
  }

  async function block(): Promise<void> {
    // Taken before the request starts, so that goOn can tell whether the member is still on the
    // screen where the block was confirmed.
    const isStillHere = thisVisit();
    function goOn(): void {
      if (!isStillHere()) return;
      ClosePopup();
      UserBlockSuccessEvent?.();
    }
    // A rejected block throws here, so neither the success message nor the goOn below is reached.
    await closingIfLate(blockMember(person), goOn);
    showFeedback('success', 'Blocked successfully');
    goOn();
  }

  if (next === 'report')
    return (
      <ReportForm subject={`member ${person.UserID}`} name={name} send={(report, deed) => ReportUser(person.UserID, report, deed)} ClosePopup={ClosePopup} />
    );
  if (next === 'remove') {
    return (
      <ConfirmDialog
        title={`Remove ${FName} from your close network?`}
        text="If you change your mind, you'll have to ask again."
        confirm="Remove"
        onConfirm={closingFirst(disconnect)}
        onClose={showOptions}
      />
    );
  }
  if (next === 'block') {
    return (
      <ConfirmDialog
        title={`Block ${FName}?`}
        text={`You and ${FName} won't see each other any more, and each of you will leave any group that the other runs. You can unblock ${FName} in the settings.`}
        confirm="Block"
        onConfirm={block}
        onClose={showOptions}
      />
    );
  }
  // The row for adding depends on who asked. With IsPending true and IsAsked false, the request is
  // waiting for the other member and the row is left out; with both true, connect answers their
  // request, so the row is there.
  return (
    <BottomSheet
      title={name}
      detail={inOneLine(SchoolName, BatchName)}
      picture={<Portrait picture={IMAGEBINARY} name={name} badge={BadgeURL} size={56} />}
      onClose={ClosePopup}
    >
      <ul>
        {OpenChatEvent && CanChat && (
          <OptionRow Icon={MessageCircle} onClick={() => OpenChatEvent(person)}>
            Send Message
          </OptionRow>
        )}
        {IsClose && (
          <OptionRow Icon={UserMinus} onClick={() => setNext('remove')}>
            Remove from close Network
          </OptionRow>
        )}
        {!IsClose && (!IsPending || IsAsked) && (
          <OptionRow Icon={UserPlus} onClick={closingFirst(connect)}>
            Add to close Network
          </OptionRow>
        )}
        <OptionRow Icon={Flag} isQuiet onClick={() => setNext('report')}>
          Report {FName}
        </OptionRow>
        <OptionRow Icon={Ban} isQuiet onClick={() => setNext('block')}>
          Block {FName}
        </OptionRow>
      </ul>
    </BottomSheet>
  );
}
