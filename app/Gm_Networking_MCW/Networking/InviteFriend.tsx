import type { FunctionComponent } from 'react';
import { NothingHere } from '../../ui/lists/NothingHere';

export const nobodyFound = 'No one by that name. Try another spelling.';

interface InviteFriendProps {
  Scene?: FunctionComponent;
  InviteEvent(): void;
  /** A sentence that says that the list is empty. */
  children: string;
}

/** Suggests an invitation: the person may not be on Gradum yet. */
export const InviteFriend = ({ Scene, InviteEvent, children }: InviteFriendProps) => (
  <NothingHere Scene={Scene} action="Invite a friend" onAction={InviteEvent}>
    {children}
  </NothingHere>
);
