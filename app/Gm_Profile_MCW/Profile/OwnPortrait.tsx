import { useMember } from '../../Gm_Profile_MCS/member';
import { Portrait } from '../../ui/pictures/Picture';

interface OwnPortraitProps {
  size?: number;
  /** The school's. */
  badge?: string;
}

/** The signed-in member's. */
export function OwnPortrait(look: OwnPortraitProps) {
  const member = useMember();
  return <Portrait picture={member?.profilepic ?? ''} name={`${member?.fname ?? ''} ${member?.lname ?? ''}`} {...look} />;
}
