import { Globe, type LucideIcon, Mail, MapPin, Phone } from 'lucide-react';
import type { TableItem } from '../../Gm_Profile_IS/preLogin';
import { openLink } from '../../platform/browser';
import type { Value } from '../../runtime/records/record';
import { Spinner } from '../../ui/buttons/Spinner';
import { busyState, useTap } from '../../ui/buttons/useTap';
import { Card } from '../../ui/frames/Card';
import styles from './SchoolContacts.module.css';

export function SchoolContacts({ Telephone, Email, Website, Address }: Value<typeof TableItem>) {
  if (!(Telephone || Email || Website || Address)) return null;
  return (
    <Card isPadded={false}>
      <ul>
        <Contact Icon={Phone} text={Telephone} link={`tel:${Telephone}`} />
        <Contact Icon={Mail} text={Email} link={`mailto:${Email}`} />
        <Contact Icon={Globe} text={Website} link={Website} />
        <Contact Icon={MapPin} text={Address} />
      </ul>
    </Card>
  );
}

function Contact({ Icon, text, link }: { Icon: LucideIcon; text: string; link?: string }) {
  const { isBusy, tap } = useTap(link ? () => openLink(link) : undefined);
  if (!text) return null;
  const content = (
    <>
      {isBusy ? <Spinner /> : <Icon size={20} aria-hidden="true" />}
      <span>{text}</span>
    </>
  );
  return (
    <li className={styles.contact}>
      {link ? (
        <button type="button" onClick={tap} {...busyState(isBusy)}>
          {content}
        </button>
      ) : (
        <div>{content}</div>
      )}
    </li>
  );
}
