import { ActionButton } from '../../ui/ActionButton';
import { NothingHere } from '../../ui/NothingHere';
import { FriendsScene, MentorScene } from '../../ui/Scene';

export type Tab = 'mentees' | 'mentors' | 'networks';

export interface WaysToWrite {
  CloseNetworkEvent(): void;
  MentorsEvent(): void;
}

/** Stands in a tab without conversations, and leads to those to whom one could write. */
export function FirstMessage({ tab, CloseNetworkEvent, MentorsEvent }: WaysToWrite & { tab: Tab }) {
  if (tab === 'mentees') return <NothingHere Scene={MentorScene}>No messages yet. This is where your mentees write to you.</NothingHere>;
  const isToMentor = tab === 'mentors';
  const wayOn = (
    <ActionButton look="pill" onClick={isToMentor ? MentorsEvent : CloseNetworkEvent}>
      {isToMentor ? 'Find a mentor' : 'Write to somebody'}
    </ActionButton>
  );
  return (
    <NothingHere Scene={isToMentor ? MentorScene : FriendsScene} action={wayOn}>
      No messages yet. Who would be glad to hear from you?
    </NothingHere>
  );
}
