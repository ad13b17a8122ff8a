import { useState } from 'react';
import { BlockedMember, unblock } from '../../Gm_Networking_MCS/changeRelation';
import { GET_Blocked_User_ByUserID } from '../../Gm_Profile_MCS/people';
import type { Value } from '../../runtime/records/record';
import { showFeedback } from '../../runtime/screens/feedback';
import { ActionButton } from '../../ui/ActionButton';
import { Question } from '../../ui/Question';
import { ListedMembers } from './ListedMembers';

export function BlockedUserList() {
  const [chosen, choose] = useState<Value<typeof BlockedMember>>();

  async function unblockChosen(): Promise<void> {
    await unblock(chosen!);
    choose(undefined);
    showFeedback('success', `You and ${chosen!.FName} can find each other again.`);
  }

  return (
    <>
      <ListedMembers
        name="blocked members"
        row={BlockedMember}
        ask={GET_Blocked_User_ByUserID}
        empty="You have blocked nobody."
        actionFor={(member) => (
          <ActionButton look="pill" label={`Unblock ${member.FName} ${member.LName}`} onClick={() => choose(member)}>
            Unblock
          </ActionButton>
        )}
      />
      {chosen && (
        <Question
          title={`Unblock ${chosen.FName}?`}
          text={`You and ${chosen.FName} will see each other again, in lists and in messages. You are not connected until one of you asks.`}
          confirm="Unblock"
          onConfirm={unblockChosen}
          onClose={() => choose(undefined)}
        />
      )}
    </>
  );
}
