import { CalendarDays, Clock, MapPin, Share2 } from 'lucide-react';
import { useState } from 'react';
import { type Event, event as eventWith } from '../Gm_Events_MCS/events';
import { datesOf, standingOf, timesOf, zoneNoteOf } from '../Gm_Events_MCS/eventTimes';
import { useList } from '../runtime/questions/list';
import { readableDate } from '../runtime/texts/format';
import { useMinute } from '../runtime/texts/useMinute';
import { ActionButton } from '../ui/buttons/ActionButton';
import { IconButton } from '../ui/buttons/IconButton';
import { Card } from '../ui/frames/Card';
import { ShortenedText } from '../ui/frames/ShortenedText';
import { Stack } from '../ui/frames/Stack';
import { StatedList } from '../ui/lists/StatedList';
import { EnlargedPicture } from '../ui/pictures/EnlargedPicture';
import { Picture } from '../ui/pictures/Picture';
import { PlaceMap } from '../ui/pictures/PlaceMap';
import { Attending } from './Attending';
import { Bookmark } from './Bookmark';
import { DateTile } from './DateTile';
import { EventsToCome } from './EventCard';
import styles from './EventDetailsBlock.module.css';
import { RegisterForm } from './RegisterForm';
import { ShareEvent } from './ShareEvent';
import { standings } from './standings';

interface EventDetailsEvents {
  EventShareSuccess(): void;
  EventRegisterSuccess(): Promise<void>;
}

export function EventDetailsBlock({ EventID, ...events }: EventDetailsEvents & { EventID: number }) {
  return (
    <StatedList list={useList(eventWith(EventID))} empty="This event is no longer available. Go back to see the others." skeleton={<EventsToCome length={1} />}>
      {([event]) => <Details event={event!} {...events} />}
    </StatedList>
  );
}

function Details({ event, EventShareSuccess, EventRegisterSuccess }: EventDetailsEvents & { event: Event }) {
  useMinute();
  const [open, setOpen] = useState<'picture' | 'share' | 'registration'>();
  const { EventName, IMG, Location, Lat, Long, Description, StartTime, EnrollTill } = event;
  const close = () => setOpen(undefined);
  const standing = standingOf(event);
  const picture = <Picture picture={IMG} ratio="16 / 9" />;
  return (
    <div className={styles.page}>
      <Stack>
        <Card isPadded={false}>
          <div className={styles.picture}>
            {IMG ? (
              <button type="button" onClick={() => setOpen('picture')} aria-label="Enlarge the picture">
                {picture}
              </button>
            ) : (
              picture
            )}
            <DateTile event={event} />
          </div>
          <div className={styles.head}>
            <h2 dir="auto">{EventName}</h2>
            <div className={styles.actions}>
              <Attending event={event} />
              <IconButton Icon={Share2} look="rose" label="Share" onClick={() => setOpen('share')} />
              <Bookmark event={event} look="rose" />
            </div>
          </div>
        </Card>
        <Card isPadded={false}>
          <ul className={styles.facts}>
            <li>
              <CalendarDays aria-hidden="true" />
              {datesOf(event)}
            </li>
            <li>
              <Clock aria-hidden="true" />
              {[timesOf(event), zoneNoteOf(event)].filter(Boolean).join(', ')}
            </li>
            {Location && (
              <li>
                <MapPin aria-hidden="true" />
                {Location}
              </li>
            )}
          </ul>
          {(Lat !== 0 || Long !== 0) && <PlaceMap latitude={Lat} longitude={Long} place={Location} />}
        </Card>
        {Description && (
          <Card>
            <ShortenedText name="description" length={300} more=" Read more" less=" Read less">
              {Description}
            </ShortenedText>
          </Card>
        )}
      </Stack>
      <div data-foot className={styles.foot}>
        {standing === 'open' ? (
          <>
            <ActionButton onClick={() => setOpen('registration')}>Register</ActionButton>
            {EnrollTill < StartTime && <p className={styles.deadline}>Register by {readableDate(EnrollTill)}</p>}
          </>
        ) : (
          <p className={standing === 'registered' ? styles.registered : ''}>{standings[standing]}</p>
        )}
      </div>
      {open === 'picture' && <EnlargedPicture picture={IMG} onClose={close} />}
      {open === 'share' && <ShareEvent event={event} EventShareSuccess={EventShareSuccess} CloseEvent={close} />}
      {open === 'registration' && <RegisterForm event={event} EventRegisterSuccess={EventRegisterSuccess} ClosePopUp={close} />}
    </div>
  );
}
