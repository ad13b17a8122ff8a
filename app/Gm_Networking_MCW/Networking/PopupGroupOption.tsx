import { Ban, Flag, LogOut } from 'lucide-react';
import { useState } from 'react';
import { blockGroup, leaveGroup } from '../../Gm_Networking_MCS/changeMembership';
import type { Group } from '../../Gm_Networking_MCS/groups';
import { ReportGroup } from '../../Gm_Networking_MCS/reports';
import { closingIfLate } from '../../runtime/calls/onItsWay';
import { showFeedback } from '../../runtime/screens/feedback';
import { OptionRow } from '../../ui/forms/OptionRow';
import { GroupPicture } from '../../ui/pictures/Picture';
import { BottomSheet } from '../../ui/sheets/BottomSheet';
import { ConfirmDialog } from '../../ui/sheets/ConfirmDialog';
import { membersIn } from './GroupRow';
import { ReportForm } from './ReportForm';

interface PopupGroupOptionProps {
  group: Group;
  ClosePopup(): void;
}

/** Options for one of the member's own groups. */
export function PopupGroupOption({ group, ClosePopup }: PopupGroupOptionProps) {
  const [next, setNext] = useState<'leave' | 'report' | 'block'>();
  const { GroupID, GroupName, IMG, Isopen } = group;
  const showOptions = () => setNext(undefined);

  const andClose = (act: (group: Group) => Promise<void>, message: string) => async () => {
    await closingIfLate(act(group), ClosePopup);
    ClosePopup();
    showFeedback('success', message);
  };

  if (next === 'report')
    return <ReportForm subject={`group ${GroupID}`} name={GroupName} send={(report, deed) => ReportGroup(GroupID, report, deed)} ClosePopup={ClosePopup} />;
  if (next === 'leave') {
    return (
      <ConfirmDialog
        title={`Leave ${GroupName}?`}
        text={Isopen ? 'You can always ask to join again.' : "You'll need an invitation to come back."}
        confirm="Leave"
        onConfirm={andClose(leaveGroup, "You've left the group")}
        onClose={showOptions}
      />
    );
  }
  if (next === 'block') {
    return (
      <ConfirmDialog
        title={`Block ${GroupName}?`}
        text="You'll leave this group and won't see it again. No one can invite you back."
        confirm="Block"
        onConfirm={andClose(blockGroup, 'Blocked successfully')}
        onClose={showOptions}
      />
    );
  }
  return (
    <BottomSheet title={GroupName} detail={membersIn(group)} picture={<GroupPicture picture={IMG} />} onClose={ClosePopup}>
      <ul>
        <OptionRow Icon={LogOut} onClick={() => setNext('leave')}>
          Leave the group
        </OptionRow>
        <OptionRow Icon={Flag} isQuiet onClick={() => setNext('report')}>
          Report the group
        </OptionRow>
        <OptionRow Icon={Ban} isQuiet onClick={() => setNext('block')}>
          Block the group
        </OptionRow>
      </ul>
    </BottomSheet>
  );
}
