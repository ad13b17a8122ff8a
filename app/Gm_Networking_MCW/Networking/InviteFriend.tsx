import type { FunctionComponent } from 'react';
import { NothingHere } from '../../ui/lists/NothingHere';

export const nobodyFound = 'No one by that name. Try another spelling.';

interface InviteFriendProps {
  Scene?: FunctionComponent;
  InviteEvent(): void;
  /** Says that a list has no members in it. */
  children: string;
}

/** Whoever is missing may not have heard of Gradum yet. */
export const InviteFriend = ({ Scene, InviteEvent, children }: InviteFriendProps) => (
  <NothingHere Scene={Scene} action="Invite a friend" onAction={InviteEvent}>
    {children}
  </NothingHere>
);
