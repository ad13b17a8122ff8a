import { MessageCircle, UserPlus } from 'lucide-react';
import { fullName, type MemberProfile } from '../../Gm_Networking_MCS/people';
import { useMember } from '../../Gm_Profile_MCS/member';
import { ActionButton } from '../../ui/ActionButton';
import { Pending } from '../../ui/Pending';
import { ProfileHeader } from '../../ui/ProfileHeader';
import { askToConnect } from './askToConnect';
import { shown } from './shown';

interface ProfileViewProps {
  ProfileDetails: MemberProfile;
  OpenChatMessageEvent?(member: MemberProfile): Promise<void>;
}

/** Members who meet themselves, on a post of their own, cannot connect or write to them. */
export function ProfileView({ ProfileDetails: member, OpenChatMessageEvent }: ProfileViewProps) {
  const own = useMember();
  const isAnother = own && own.userID !== member.UserID;
  const { IMAGEBINARY, BadgeURL, Title, SchoolName, BatchName, NetworkCount, GroupCount, IsClose, IsPending, IsAsked } = member;
  return (
    <ProfileHeader
      picture={IMAGEBINARY}
      name={fullName(member)}
      badge={BadgeURL}
      lines={[shown(Title), shown(SchoolName, BatchName && `class of ${BatchName}`)]}
      figures={[
        { count: NetworkCount, label: NetworkCount === 1 ? 'connection' : 'connections' },
        { count: GroupCount, label: GroupCount === 1 ? 'group' : 'groups' },
      ]}
      action={
        isAnother &&
        !IsClose &&
        (IsPending && !IsAsked ? (
          <Pending />
        ) : (
          <ActionButton look="pill" onClick={() => askToConnect(member)}>
            <UserPlus size={18} aria-hidden="true" /> {IsAsked ? 'Accept' : 'Add'}
          </ActionButton>
        ))
      }
    >
      {OpenChatMessageEvent && isAnother && (
        <ActionButton look="outline" onClick={() => OpenChatMessageEvent(member)}>
          <MessageCircle size={18} aria-hidden="true" /> Message
        </ActionButton>
      )}
    </ProfileHeader>
  );
}
