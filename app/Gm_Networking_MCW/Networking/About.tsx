import { ChevronRight, Mail, MapPin, Phone } from 'lucide-react';
import { useState } from 'react';
import type { UserDetailItem } from '../../Gm_Profile_IS/profile';
import { openLink } from '../../platform/browser';
import type { Value } from '../../runtime/records/record';
import { phoneNumber, shown } from '../../runtime/texts/format';
import { OptionRow } from '../../ui/forms/OptionRow';
import { Card } from '../../ui/frames/Card';
import { LongText } from '../../ui/frames/LongText';
import { BottomSheet } from '../../ui/sheets/BottomSheet';
import styles from './About.module.css';

/** The member's "About me" and contact details. */
export function About({ AboutDetails }: { AboutDetails: Value<typeof UserDetailItem> }) {
  const [isPopUp, setIsPopUp] = useState(false);
  const { AboutMe, PrimaryEmail, ISDCode, MobNo, CITYNAME, CountryName } = AboutDetails;
  const about = shown(AboutMe);
  const email = shown(PrimaryEmail);
  const mobile = phoneNumber(shown(ISDCode), shown(MobNo));
  const place = [CITYNAME, CountryName].map(shown).filter(Boolean).join(', ');
  return (
    <>
      <Card>
        {about && (
          <LongText name="about" lines={5}>
            {about}
          </LongText>
        )}
        <button type="button" className={styles.contact} onClick={() => setIsPopUp(true)}>
          Contact details <ChevronRight size={20} aria-hidden="true" />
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
