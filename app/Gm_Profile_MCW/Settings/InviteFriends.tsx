import { Mail, MessageCircle, MessageSquareText } from 'lucide-react';
import { shareBy } from '../../platform/sharing';
import { call } from '../../runtime/calls/call';
import { Card } from '../../ui/frames/Card';
import { Stack } from '../../ui/frames/Stack';
import { LinkRow } from '../../ui/lists/LinkRow';
import { GetSitePropertyInviteDesc } from '../serverActions';
import styles from './pages.module.css';

const channels = [
  { Type: 'SMS', title: 'SMS', Icon: MessageSquareText },
  { Type: 'MAIL', title: 'E-mail', Icon: Mail },
  { Type: 'WHATSAPP', title: 'WhatsApp', Icon: MessageCircle },
] as const;

/** Opens a messaging app with the invitation. The office can change its text at any time, so it is fetched every time. */
async function ShareOnClick(Type: keyof typeof shareBy): Promise<void> {
  const { Invitedescp } = await call(GetSitePropertyInviteDesc);
  await shareBy[Type](Invitedescp, 'Join me on Gradum');
}

export function InviteFriends() {
  return (
    <Stack>
      <p className={styles.introduction}>Who from your school is still missing? Send them an invitation. You can edit it first.</p>
      <Card isPadded={false}>
        <ul>
          {channels.map(({ Type, ...row }) => (
            <LinkRow key={Type} {...row} onClick={() => ShareOnClick(Type)} />
          ))}
        </ul>
      </Card>
    </Stack>
  );
}
