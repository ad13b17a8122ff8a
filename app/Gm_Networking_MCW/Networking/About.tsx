import { ChevronRight, Mail, MapPin, Phone } from 'lucide-react';
import { useState } from 'react';
import type { UserDetailItem } from '../../Gm_Profile_IS/profile';
import { openLink } from '../../platform/browser';
import type { Value } from '../../runtime/records/record';
import { BottomSheet } from '../../ui/BottomSheet';
import { Card } from '../../ui/Card';
import { OptionRow } from '../../ui/OptionRow';
import styles from './About.module.css';
import { shown } from './shown';

/** A few words by the member; a tap shows how to reach him. */
export function About({ AboutDetails }: { AboutDetails: Value<typeof UserDetailItem> }) {
  const [isPopUp, setIsPopUp] = useState(false);
  const { AboutMe, PrimaryEmail, ISDCode, MobNo, CITYNAME, CountryName } = AboutDetails;
  const email = shown(PrimaryEmail);
  const mobile = shown(MobNo) && `${shown(ISDCode)} ${MobNo}`.trim();
  const place = [CITYNAME, CountryName]
    .map((name) => shown(name))
    .filter(Boolean)
    .join(', ');
  return (
    <>
      <Card>
        <button type="button" className={styles.about} onClick={() => setIsPopUp(true)}>
          <span>{shown(AboutMe) || 'Contact details'}</span>
          <ChevronRight size={20} aria-hidden="true" />
        </button>
      </Card>
      {isPopUp && (
        <BottomSheet title="Contact details" onClose={() => setIsPopUp(false)}>
          {email || mobile || place ? (
            <ul>
              {email && (
                <OptionRow Icon={Mail} onClick={() => openLink(`mailto:${email}`)}>
                  {email}
                </OptionRow>
              )}
              {mobile && (
                <OptionRow Icon={Phone} onClick={() => openLink(`tel:${mobile.replace(/[^+\d]/g, '')}`)}>
                  {mobile}
                </OptionRow>
              )}
              {place && (
                <li className={styles.place}>
                  <MapPin size={22} aria-hidden="true" /> {place}
                </li>
              )}
            </ul>
          ) : (
            <p>No Data</p>
          )}
        </BottomSheet>
      )}
    </>
  );
}
