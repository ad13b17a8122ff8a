import {
  AtSign,
  CalendarDays,
  GraduationCap,
  type LucideIcon,
  MessageCircle,
  MessageSquareText,
  Newspaper,
  ThumbsUp,
  UserRoundCheck,
  UserRoundPlus,
  UsersRound,
} from 'lucide-react';
import type { NotificationType } from '../../Gm_Feeds_IS/notifications';
import type { NotificationItem } from '../../Gm_Feeds_MCS/notifications';
import { clockTime, dayInWords, parseServerTime, timeAgo } from '../../runtime/texts/format';
import { ListRow } from '../../ui/lists/ListRow';
import { Portrait } from '../../ui/pictures/Picture';
import styles from './NotificationRow.module.css';

const marks: Record<NotificationType, LucideIcon> = {
  Like: ThumbsUp,
  Comment: MessageSquareText,
  Tag: AtSign,
  Request: UserRoundPlus,
  Network: UserRoundCheck,
  Group: UsersRound,
  Chat: MessageCircle,
  Event: CalendarDays,
  News: Newspaper,
  Mentoring: GraduationCap,
};

export function NotificationRow({ notification, onClick }: { notification: NotificationItem; onClick(): void }) {
  const { Type, ActorName, IMAGEBINARY, NotificationMsg, CreatedOn, IsRead } = notification;
  const Mark = marks[Type as NotificationType];
  const date = parseServerTime(CreatedOn);
  const isNamed = ActorName && NotificationMsg.startsWith(ActorName);
  const sentence = isNamed ? NotificationMsg.slice(ActorName.length) : NotificationMsg;
  // After a colon, the sentence quotes a comment or the title of a news article.
  const [, said = sentence, quoted = ''] = /^(.*?: )(.*)$/s.exec(sentence) ?? [];
  const Quoted = Type === 'News' ? 'strong' : 'bdi';
  return (
    <ListRow
      picture={
        <span className={ActorName ? styles.actor : styles.subject} aria-hidden="true">
          {ActorName && <Portrait picture={IMAGEBINARY} name={ActorName} />}
          {Mark && <Mark className={styles.mark} />}
        </span>
      }
      title={
        <span className={IsRead ? styles.message : `${styles.message} ${styles.unread}`}>
          <span className={Type === 'Comment' ? styles.comment : undefined}>
            {isNamed && <strong dir="auto">{ActorName}</strong>}
            {said}
            <Quoted dir="auto">{quoted}</Quoted>
          </span>
          {!IsRead && (
            <span className={styles.dot}>
              <span className="visually-hidden">, unread</span>
            </span>
          )}
        </span>
      }
      detail={dayInWords(date) === 'Today' ? timeAgo(date) : clockTime(date)}
      onClick={onClick}
    />
  );
}
