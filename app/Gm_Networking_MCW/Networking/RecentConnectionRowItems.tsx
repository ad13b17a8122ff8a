import { MessageCircle } from 'lucide-react';
import type { LocalRecentConnection } from '../../Gm_Networking_MCS/localTables';
import type { RowOf } from '../../runtime/database/localTable';
import { ActionButton } from '../../ui/buttons/ActionButton';
import { Portrait } from '../../ui/pictures/Picture';
import styles from './RecentConnectionRowItems.module.css';

export type Connection = RowOf<typeof LocalRecentConnection>;

interface RecentConnectionRowItemsProps {
  RecentConnection: Connection;
  ListEvent?(): void;
  OpenChatMessageEvent?(): Promise<void>;
}

export function RecentConnectionRowItems({ RecentConnection, ListEvent, OpenChatMessageEvent }: RecentConnectionRowItemsProps) {
  const { Fname, Lname, IMGURL, BadgeURL, Title } = RecentConnection;
  const name = `${Fname} ${Lname}`.trim();
  const member = (
    <>
      <Portrait picture={IMGURL} name={name} badge={BadgeURL} size={64} />
      <strong className={styles.name} dir="auto">
        {name || '\u00a0'}
      </strong>
      <span className={styles.title} dir="auto">
        {Title || '\u00a0'}
      </span>
    </>
  );
  return (
    <div className={styles.card}>
      {ListEvent ? (
        <button type="button" className={styles.member} onClick={ListEvent}>
          {member}
        </button>
      ) : (
        <div className={styles.member}>{member}</div>
      )}
      {OpenChatMessageEvent && (
        <ActionButton look="pill" onClick={OpenChatMessageEvent} label={`Message ${name}`}>
          <MessageCircle size={18} aria-hidden="true" /> Message
        </ActionButton>
      )}
    </div>
  );
}
