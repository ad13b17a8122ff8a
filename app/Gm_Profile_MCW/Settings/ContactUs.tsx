import { Mail, MapPin, Phone } from 'lucide-react';
import { LocalContactUs } from '../../Gm_Profile_MCS/localTables';
import type { RowOf } from '../../runtime/database/localTable';
import { useStoredList } from '../../runtime/questions/storedList';
import { Card } from '../../ui/frames/Card';
import { Stack } from '../../ui/frames/Stack';
import { LinkRow } from '../../ui/lists/LinkRow';
import { StatedList } from '../../ui/lists/StatedList';
import { ListToCome } from '../../ui/lists/ToCome';
import { Picture } from '../../ui/pictures/Picture';
import { PlaceMap } from '../../ui/pictures/PlaceMap';
import { MailboxScene } from './MailboxScene';
import styles from './pages.module.css';

interface ContactUsProps {
  /** `text` is an e-mail address if `isMail` is true, otherwise a phone number. */
  call_Mail(text: string, isMail: boolean): Promise<void>;
}

export function ContactUs({ call_Mail }: ContactUsProps) {
  const GetLocalContactUses = useStoredList(LocalContactUs, { max: 1 });
  return (
    <StatedList list={GetLocalContactUses} empty="We haven't added our contact details yet." skeleton={<ListToCome isBare />}>
      {([contact]) => <Contact {...contact!} call_Mail={call_Mail} />}
    </StatedList>
  );
}

function Contact({
  AddressLine1,
  AddressLine2,
  City,
  Country,
  Email,
  Phone: phone,
  Latitude,
  Longitude,
  call_Mail,
}: RowOf<typeof LocalContactUs> & ContactUsProps) {
  const town = [City, Country].filter(Boolean).join(', ');
  const [name, ...others] = [AddressLine1, AddressLine2, town].filter(Boolean);
  const hasPlace = Latitude !== 0 || Longitude !== 0;
  return (
    <Stack>
      <Card isPadded={false}>
        <Picture picture="" ratio="15 / 8" otherwise={<MailboxScene />} />
        <ul>
          {phone && phone !== '0' && <LinkRow Icon={Phone} title="Call us" detail={phone} onClick={() => call_Mail(phone, false)} />}
          {Email && <LinkRow Icon={Mail} title="Write to us" detail={Email} onClick={() => call_Mail(Email, true)} />}
        </ul>
      </Card>
      {name && (
        <Card isPadded={false}>
          <address className={styles.address}>
            <MapPin size={20} aria-hidden="true" />
            <span>
              <strong>{name}</strong>
              {others.join('\n')}
            </span>
          </address>
          {hasPlace && <PlaceMap latitude={Latitude} longitude={Longitude} place={name} />}
        </Card>
      )}
    </Stack>
  );
}
