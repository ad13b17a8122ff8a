import { useState } from 'react';
import { type BlockedMember, blockedMembers, unblockMember } from '../../Gm_Networking_MCS/changeRelation';
import { closingIfLate } from '../../runtime/calls/onItsWay';
import { showFeedback } from '../../runtime/screens/feedback';
import { ActionButton } from '../../ui/buttons/ActionButton';
import { ConfirmDialog } from '../../ui/sheets/ConfirmDialog';
import { ListedMembers } from './ListedMembers';

export function BlockedUserList() {
  const [chosen, choose] = useState<BlockedMember>();

  async function unblockChosen(): Promise<void> {
    await closingIfLate(unblockMember(chosen!), () => choose(undefined));
    choose(undefined);
    showFeedback('success', `You and ${chosen!.FName} can find each other again.`);
  }

  return (
    <>
      <ListedMembers
        members={blockedMembers}
        empty="You haven't blocked anyone."
        actionFor={(member) => (
          <ActionButton look="pill" label={`Unblock ${member.FName} ${member.LName}`} onClick={() => choose(member)}>
            Unblock
          </ActionButton>
        )}
      />
      {chosen && (
        <ConfirmDialog
          title={`Unblock ${chosen.FName}?`}
          text={`You and ${chosen.FName} will see each other again. To connect, one of you has to send a request.`}
          confirm="Unblock"
          isHarmless
          onConfirm={unblockChosen}
          onClose={() => choose(undefined)}
        />
      )}
    </>
  );
}
