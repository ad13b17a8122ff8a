import { MessageCircle } from 'lucide-react';
import { useState } from 'react';
import type { GroupMember } from '../../Gm_Networking_MCS/groupMembers';
import { type Group, membersOf } from '../../Gm_Networking_MCS/groups';
import { fullName, type Person } from '../../Gm_Networking_MCS/people';
import { useMember } from '../../Gm_Profile_MCS/member';
import { useList } from '../../runtime/questions/list';
import { listOf } from '../../runtime/questions/listState';
import { IconButton } from '../../ui/buttons/IconButton';
import { SectionHeader } from '../../ui/frames/SectionHeader';
import { Strip, StripToCome } from '../../ui/frames/Strip';
import { StatedList } from '../../ui/lists/StatedList';
import { TextToCome } from '../../ui/lists/ToCome';
import { Portrait } from '../../ui/pictures/Picture';
import type { GroupMemberEvents } from './GroupMemberEvents';
import styles from './GroupMembers.module.css';
import { GroupPeople } from './GroupPeople';

const maxFaces = 8;

/** The first members of a group, with a link to the rest. Invited people who haven't answered come last, and look paler. */
export function GroupMembers({ group, MemberEvent, OpenChatMessageEvent }: GroupMemberEvents & { group: Group }) {
  const [isWhole, setIsWhole] = useState(false);
  const members = useList(membersOf(group));
  const rows = members.is === 'ready' ? members.rows : [];
  const others = Math.max(group.TOTALMEMBERS, rows.length) - maxFaces;
  const ownId = useMember()?.userID;

  const message = (person: Person) =>
    person.UserID !== ownId &&
    person.CanChat && <IconButton Icon={MessageCircle} look="rose" label={`Message ${fullName(person)}`} onClick={() => OpenChatMessageEvent(person)} />;

  return (
    <section aria-label="Members">
      <SectionHeader title="Members" />
      <StatedList list={rows.length ? listOf(rows.slice(0, maxFaces)) : members} empty="There are no members you can see." skeleton={<MembersToCome />}>
        {(faces) => (
          <Strip name="members">
            {faces.map((person) => (
              <li key={person.UserID} className={styles.member}>
                <Face person={person} onClick={person.UserID === ownId ? undefined : () => MemberEvent(person)} />
                {message(person)}
              </li>
            ))}
            {others > 0 && (
              <li className={styles.member}>
                <button type="button" className={styles.face} onClick={() => setIsWhole(true)}>
                  <span className={styles.others}>+{others}</span>
                  <span className={styles.name}>View all</span>
                </button>
              </li>
            )}
          </Strip>
        )}
      </StatedList>
      {isWhole && (
        <GroupPeople
          group={group}
          onClick={MemberEvent}
          action={(person) => (
            <>
              {'IsInvited' in person && person.IsInvited && <Invited />}
              {message(person)}
            </>
          )}
          ClosePopup={() => setIsWhole(false)}
        />
      )}
    </section>
  );
}

const Invited = () => <span className={styles.invited}>Invited</span>;

function Face({ person, onClick }: { person: GroupMember; onClick?(): void }) {
  const face = (
    <>
      <span className={person.IsInvited ? styles.pale : undefined}>
        <Portrait picture={person.IMAGEBINARY} name={fullName(person)} size={60} />
      </span>
      <span className={styles.name} dir="auto">
        {person.FName}
      </span>
      {person.IsInvited && <Invited />}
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
        <li key={place} className={`${styles.member} ${styles.toCome}`}>
          <div className={styles.face}>
            <Portrait picture="" name="" size={60} />
            <TextToCome />
          </div>
        </li>
      ))}
    </StripToCome>
  );
}
