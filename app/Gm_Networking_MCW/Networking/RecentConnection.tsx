/*
 * Shows a strip of recent connections read from the local table, each with a tap target and, where
 * chat is possible, a message button. StatedList picks between skeleton, empty state and rows, so
 * the strip is built just for rows that exist. The events are bound to their connection here,
 * which lets the cards call them without arguments.
 */
import { LocalRecentConnection } from '../../Gm_Networking_MCS/localTables';
import { useStoredList } from '../../runtime/questions/storedList';
import { SectionHeader } from '../../ui/frames/SectionHeader';
import { Strip } from '../../ui/frames/Strip';
import { StatedList } from '../../ui/lists/StatedList';
import { PeopleToCome } from '../../ui/profiles/PersonCard';
import { FirstConnection } from './FirstConnection';
import { type Connection, RecentConnectionRowItems } from './RecentConnectionRowItems';

interface RecentConnectionProps {
  RecentListEvent(connection: Connection): void;
  OpenChatMessageEvent(connection: Connection): Promise<void>;
  /**
   * Reached from the empty state alone, where FirstConnection offers it.
   */
  SchoolNetworkEvent(): void;
}

/**
 * The most rows asked of the table; with 25 stored connections, 10 are shown.
 */
const shown = 10;

/** The newest connections, as stored on the phone. */
export function RecentConnection({ RecentListEvent, OpenChatMessageEvent, SchoolNetworkEvent }: RecentConnectionProps) {
  // The limit is part of the query, so the rows need no slicing below.
  const connections = useStoredList(LocalRecentConnection, { max: shown });
  return (
    <section aria-label="Recent connections">
      <SectionHeader title="Recent connections" />
      <StatedList list={connections} empty={<FirstConnection SchoolNetworkEvent={SchoolNetworkEvent} />} skeleton={<PeopleToCome />}>
        {(rows) => (
          <Strip name="recent connections">
            {rows.map((connection) => (
              <li key={connection.UserID}>
                <RecentConnectionRowItems
                  RecentConnection={connection}
                  ListEvent={() => RecentListEvent(connection)}
                  OpenChatMessageEvent={connection.CanChat ? () => OpenChatMessageEvent(connection) : undefined}
                />
              </li>
            ))}
          </Strip>
        )}
      </StatedList>
    </section>
  );
}
