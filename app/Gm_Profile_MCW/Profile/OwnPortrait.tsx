import { useMember } from '../../Gm_Profile_MCS/member';
import { Portrait } from '../../ui/pictures/Picture';

interface OwnPortraitProps {
  size?: number;
  /** The badge of the member's school. */
  badge?: string;
}

/** The signed-in member's portrait. */
export function OwnPortrait(look: OwnPortraitProps) {
  const member = useMember();
  return <Portrait picture={member?.profilepic ?? ''} name={`${member?.fname ?? ''} ${member?.lname ?? ''}`} {...look} />;
}
