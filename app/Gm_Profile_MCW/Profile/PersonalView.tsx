import { Pencil } from 'lucide-react';
import type { LocalProfilePersonalDetails } from '../../Gm_Profile_MCS/localTables';
import type { RowOf } from '../../runtime/database/localTable';
import { phoneNumber, readableDate } from '../../runtime/texts/format';
import { IconButton } from '../../ui/buttons/IconButton';
import { Card } from '../../ui/frames/Card';
import { LongText } from '../../ui/frames/LongText';
import { LifeSection } from '../../ui/profiles/LifeSection';
import { Facts } from './Facts';

interface PersonalViewProps {
  PersonalInformationResult: RowOf<typeof LocalProfilePersonalDetails>;
  PersonalInfoEditEvent(): void;
}

export function PersonalView({ PersonalInformationResult, PersonalInfoEditEvent }: PersonalViewProps) {
  const { DOB, PrimaryEmail, ISDCode, MobNo, CITYNAME, CountryName, AboutMe } = PersonalInformationResult;
  return (
    <Card isPadded={false}>
      <LifeSection
        title="Personal Information"
        aside={<IconButton Icon={Pencil} label="Edit your personal information" look="rose" size={20} onClick={PersonalInfoEditEvent} />}
      >
        <Facts
          facts={{
            Born: readableDate(DOB),
            'E-mail': PrimaryEmail,
            Mobile: phoneNumber(ISDCode, MobNo),
            'Lives in': [CITYNAME, CountryName].filter(Boolean).join(', '),
            About: AboutMe && (
              <LongText name="about" lines={4}>
                {AboutMe}
              </LongText>
            ),
          }}
        />
      </LifeSection>
    </Card>
  );
}
