import { Pencil } from 'lucide-react';
import type { LocalProfileContactDetails } from '../../Gm_Profile_MCS/localTables';
import type { RowOf } from '../../runtime/database/localTable';
import { IconButton } from '../../ui/buttons/IconButton';
import { Card } from '../../ui/frames/Card';
import { LifeSection } from '../../ui/profiles/LifeSection';
import { Facts } from './Facts';

interface ContactViewProps {
  /** `undefined` if the member hasn't given an address. */
  ContactInformationResult: RowOf<typeof LocalProfileContactDetails> | undefined;
  ContactEditEvent(): void;
}

export function ContactView({ ContactInformationResult, ContactEditEvent }: ContactViewProps) {
  const { Address1 = '', Address2 = '', City = '', CountryName = '' } = ContactInformationResult ?? {};
  return (
    <Card isPadded={false}>
      <LifeSection
        title="Contact Information"
        aside={<IconButton Icon={Pencil} label="Edit your contact information" look="rose" size={20} onClick={ContactEditEvent} />}
      >
        <Facts facts={{ Address: [Address1, Address2].filter(Boolean).join('\n'), City, Country: CountryName }} />
      </LifeSection>
    </Card>
  );
}
