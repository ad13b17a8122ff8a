import { MessageCircle } from 'lucide-react';
import type { GroupMember } from '../../Gm_Networking_MCS/groupMembers';
import { type Group, peopleOf } from '../../Gm_Networking_MCS/groups';
import { fullName } from '../../Gm_Networking_MCS/people';
import { useMember } from '../../Gm_Profile_MCS/member';
import { useList } from '../../runtime/questions/list';
import { filtered } from '../../runtime/questions/listState';
import { IconButton } from '../../ui/IconButton';
import { Portrait } from '../../ui/Picture';
import { SectionHeader } from '../../ui/SectionHeader';
import { StatedList } from '../../ui/StatedList';
import { Strip, StripToCome } from '../../ui/Strip';
import { TextToCome } from '../../ui/ToCome';
import type { GroupMemberEvents } from './GroupMemberEvents';
import styles from './GroupMembers.module.css';

/** The faces of a group. Those who have yet to accept their invitation come last, and paler. */
export function GroupMembers({ group, MemberEvent, OpenChatMessageEvent }: GroupMemberEvents & { group: Group }) {
  const members = filtered(useList(peopleOf(group)), ({ IsWaiting }) => !IsWaiting);
  const ownId = useMember()?.userID;
  return (
    <section aria-label="Members">
      <SectionHeader title="Members" />
      <StatedList list={members} empty="Nobody whom you can see." skeleton={<MembersToCome />}>
        {(rows) => (
          <Strip name="members">
            {rows.map((person) => {
              const isOther = person.UserID !== ownId;
              return (
                <li key={person.UserID} className={styles.member}>
                  <Face person={person} onClick={isOther ? () => MemberEvent(person) : undefined} />
                  {isOther && person.CanChat && (
                    <IconButton Icon={MessageCircle} look="rose" label={`Message ${fullName(person)}`} onClick={() => OpenChatMessageEvent(person)} />
                  )}
                </li>
              );
            })}
          </Strip>
        )}
      </StatedList>
    </section>
  );
}

function Face({ person, onClick }: { person: GroupMember; onClick?(): void }) {
  const face = (
    <>
      <span className={person.IsInvited ? styles.pale : undefined}>
        <Portrait picture={person.IMAGEBINARY} name={fullName(person)} size={60} />
      </span>
      <span className={styles.name}>{person.FName}</span>
      {person.IsInvited && <span className={styles.invited}>Invited</span>}
    </>
  );
  if (!onClick) return <div className={styles.face}>{face}</div>;
  return (
    <button type="button" className={styles.face} onClick={onClick}>
      {face}
    </button>
  );
}

function MembersToCome() {
  return (
    <StripToCome>
      {[1, 2, 3, 4].map((place) => (
        <li key={place} className={styles.member}>
          <div className={styles.face}>
            <Portrait picture="" name="" size={60} />
            <TextToCome />
          </div>
        </li>
      ))}
    </StripToCome>
  );
}
