import { Mail, MessageCircle, MessageSquareText } from 'lucide-react';
import { shareBy } from '../../platform/sharing';
import { ask, call } from '../../runtime/calls/call';
import { type Question, useAnswer } from '../../runtime/questions/answer';
import type { Value } from '../../runtime/records/record';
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

const { outputs } = GetSitePropertyInviteDesc;
/** The office can change its text at any time, so it is fetched every time the screen opens. */
const invitation: Question<Value<typeof outputs>> = { name: 'invitation', kind: outputs, ask: () => ask(GetSitePropertyInviteDesc) };

export function InviteFriends() {
  const state = useAnswer(invitation);

  /** Opens a messaging app with the invitation. Waiting for the text here would be too late for Safari, which opens pages only directly in a tap. */
  async function ShareOnClick(Type: keyof typeof shareBy): Promise<void> {
    const { Invitedescp } = state.is === 'ready' ? state.answer : await call(GetSitePropertyInviteDesc);
    await shareBy[Type](Invitedescp, 'Join me on Gradum');
  }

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
