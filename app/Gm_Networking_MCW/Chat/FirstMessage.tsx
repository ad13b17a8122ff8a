import { NothingHere } from '../../ui/lists/NothingHere';
import { FriendsScene, MentorScene } from '../../ui/pictures/Scene';

export type Tab = 'mentees' | 'mentors' | 'networks';

export interface WaysToWrite {
  CloseNetworkEvent(): void;
  MentorsEvent(): void;
}

export const noMessages = 'No messages';

/** Shown in a tab without conversations. Except in the tab for mentees, a button leads to people to write to. */
export function FirstMessage({ tab, CloseNetworkEvent, MentorsEvent }: WaysToWrite & { tab: Tab }) {
  if (tab === 'mentees') return <NothingHere Scene={MentorScene}>{noMessages}</NothingHere>;
  const wayOn =
    tab === 'mentors'
      ? { Scene: MentorScene, action: 'Find a mentor', onAction: MentorsEvent }
      : { Scene: FriendsScene, action: 'Write to someone', onAction: CloseNetworkEvent };
  return <NothingHere {...wayOn}>{noMessages}</NothingHere>;
}
