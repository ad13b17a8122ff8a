/*
 * Renders the head of a member's profile: picture, names, counts and the ways to get in touch. Two
 * facts decide the buttons: whether the profile is another member's, and whether that member was
 * already close when the view was mounted. Chat and options are handed back to the caller with the
 * whole member, while connecting is left to Connection.
 */
import { Ellipsis, MessageCircle } from 'lucide-react';
import { useState } from 'react';
import { fullName, type MemberProfile } from '../../Gm_Networking_MCS/people';
import { useMember } from '../../Gm_Profile_MCS/member';
import { classOf, inOneLine, shown } from '../../runtime/texts/format';
import { ActionButton } from '../../ui/buttons/ActionButton';
import { IconButton } from '../../ui/buttons/IconButton';
import { ProfileHeader } from '../../ui/profiles/ProfileHeader';
import { CloseSign } from './CloseSign';
import { Connection } from './Connection';
import styles from './ProfileView.module.css';

interface ProfileViewProps {
  ProfileDetails: MemberProfile;
  OpenChatMessageEvent(member: MemberProfile): Promise<void>;
  ShowPopupEvent(member: MemberProfile): void;
}

/** Members who open their own profile, for example from a post, get no buttons to connect or write. */
export function ProfileView({ ProfileDetails: member, OpenChatMessageEvent, ShowPopupEvent }: ProfileViewProps) {
  const own = useMember();
  // While the own member isn't known, this is falsy too, so the buttons stay away until the two
  // IDs can be compared.
  const isAnother = own && own.userID !== member.UserID;
  const { IMAGEBINARY, BadgeURL, Title, SchoolName, BatchName, NetworkCount, GroupCount, CanChat } = member;
  const name = fullName(member);
  // If a large "Message" button replaced "Connect", a second tap would hit it. So that button appears only on the next visit.
  const [wasClose] = useState(member.IsClose);
  // Both values are needed. Someone connected during this visit has wasClose false and gets the
  // "Connected" label; someone removed during it has IsClose false and gets Connection again.
  const isFirstClose = wasClose && member.IsClose;
  // Gives nothing if CanChat is false, so both places that call it can leave that check out.
  const message = (look: 'outline' | 'second') =>
    CanChat && (
      <ActionButton look={look} onClick={() => OpenChatMessageEvent(member)}>
        <MessageCircle size={18} aria-hidden="true" /> Message
      </ActionButton>
    );
  return (
    <ProfileHeader
      picture={IMAGEBINARY}
      name={name}
      badge={BadgeURL}
      lines={[shown(Title), inOneLine(SchoolName, classOf(BatchName))]}
      options={isAnother && <IconButton Icon={Ellipsis} label={`Options for ${name}`} onClick={() => ShowPopupEvent(member)} />}
      figures={[
        { count: NetworkCount, label: NetworkCount === 1 ? 'connection' : 'connections' },
        { count: GroupCount, label: GroupCount === 1 ? 'group' : 'groups' },
      ]}
      action={isAnother && isFirstClose && <CloseSign />}
    >
      {isAnother && isFirstClose && message('outline')}
      {isAnother && !isFirstClose && (
        <div className={styles.ways}>
          {member.IsClose ? (
            <span className={styles.connected}>
              <CloseSign /> Connected
            </span>
          ) : (
            <Connection person={member} isFirst />
          )}
          {message('second')}
        </div>
      )}
    </ProfileHeader>
  );
}
