/*
 * Turns one stored connection into a PersonCard with an optional message button.
 */
import { MessageCircle } from 'lucide-react';
import type { LocalRecentConnection } from '../../Gm_Networking_MCS/localTables';
import type { RowOf } from '../../runtime/database/localTable';
import { ActionButton } from '../../ui/buttons/ActionButton';
import { PersonCard } from '../../ui/profiles/PersonCard';

/**
 * Derived from the table definition, so a changed column shows up here as a type error.
 */
export type Connection = RowOf<typeof LocalRecentConnection>;

interface RecentConnectionRowItemsProps {
  RecentConnection: Connection;
  ListEvent(): void;
  /**
   * Leave it out for somebody who can't be messaged; the card then has no button.
   */
  OpenChatMessageEvent?(): Promise<void>;
}

export function RecentConnectionRowItems({ RecentConnection, ListEvent, OpenChatMessageEvent }: RecentConnectionRowItemsProps) {
  const { Fname, Lname, IMGURL, BadgeURL, Title } = RecentConnection;
  // Trimming removes the space that an empty first or last name would leave: "Asha" and "" give
  // "Asha".
  const name = `${Fname} ${Lname}`.trim();
  return (
    <PersonCard
      picture={IMGURL}
      name={name}
      badge={BadgeURL}
      detail={Title}
      onClick={ListEvent}
      action={
        OpenChatMessageEvent && (
          <ActionButton look="pill" onClick={OpenChatMessageEvent} label={`Message ${name}`}>
            <MessageCircle size={18} aria-hidden="true" /> Message
          </ActionButton>
        )
      }
    />
  );
}
