import { MessageCircle } from 'lucide-react';
import type { Mentorship } from '../../Gm_Mentoring_MCS/mentoring';
import { fullName } from '../../Gm_Networking_MCS/people';
import { ActionButton } from '../../ui/buttons/ActionButton';
import type { MentorshipEvents } from './MentorList';

interface SendMessageProps extends Pick<MentorshipEvents, 'OpenMentorChatEvent'> {
  person: Mentorship;
}

/** Opens the conversation with a mentor or mentee. */
export function SendMessage({ person, OpenMentorChatEvent }: SendMessageProps) {
  return (
    <ActionButton look="pill" onClick={() => OpenMentorChatEvent(person)} label={`Send Message to ${fullName(person)}`}>
      <MessageCircle size={20} aria-hidden="true" /> Send Message
    </ActionButton>
  );
}
