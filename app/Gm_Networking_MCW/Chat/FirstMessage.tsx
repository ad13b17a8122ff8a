import { NothingHere } from '../../ui/lists/NothingHere';
import { FriendsScene, MentorScene } from '../../ui/pictures/Scene';

export type Tab = 'mentees' | 'mentors' | 'networks';

export interface WaysToWrite {
  CloseNetworkEvent(): void;
  MentorsEvent(): void;
}

export const noMessages = 'No messages';

/** Stands in a tab without conversations, and leads to those to whom one could write. */
export function FirstMessage({ tab, CloseNetworkEvent, MentorsEvent }: WaysToWrite & { tab: Tab }) {
  if (tab === 'mentees') return <NothingHere Scene={MentorScene}>{noMessages}</NothingHere>;
  const wayOn =
    tab === 'mentors'
      ? { Scene: MentorScene, action: 'Find a mentor', onAction: MentorsEvent }
      : { Scene: FriendsScene, action: 'Write to somebody', onAction: CloseNetworkEvent };
  return <NothingHere {...wayOn}>{noMessages}</NothingHere>;
}
