import { Mail, MessageCircle, MessageSquareText } from 'lucide-react';
import type { Event } from '../Gm_Events_MCS/events';
import { daysOf, hoursOf, zoneNoteOf } from '../Gm_Events_MCS/eventTimes';
import { shareBy } from '../platform/sharing';
import { OptionRow } from '../ui/forms/OptionRow';
import { BottomSheet } from '../ui/sheets/BottomSheet';

const channels = [
  { name: 'SMS', label: 'SMS', Icon: MessageSquareText },
  { name: 'MAIL', label: 'E-mail', Icon: Mail },
  { name: 'WHATSAPP', label: 'WhatsApp', Icon: MessageCircle },
] as const;

interface ShareEventProps {
  event: Event;
  EventShareSuccess(): void;
  CloseEvent(): void;
}

export function ShareEvent({ event, EventShareSuccess, CloseEvent }: ShareEventProps) {
  const { EventName, Location } = event;
  const hours = [hoursOf(event), zoneNoteOf(event)].filter(Boolean).join(' ');
  const text = [`Shall we go? ${EventName}`, daysOf(event), hours, Location].filter(Boolean).join('\n');

  async function ShareOnClick(channel: keyof typeof shareBy): Promise<void> {
    await shareBy[channel](text, EventName);
    CloseEvent();
    EventShareSuccess();
  }

  return (
    <BottomSheet title="Share this event" onClose={CloseEvent}>
      <ul>
        {channels.map(({ name, label, Icon }) => (
          <OptionRow key={name} Icon={Icon} onClick={() => ShareOnClick(name)}>
            {label}
          </OptionRow>
        ))}
      </ul>
    </BottomSheet>
  );
}
