import { MapPin } from 'lucide-react';
import type { UserAddressItem } from '../../Gm_Profile_IS/profile';
import type { Value } from '../../runtime/records/record';
import { LifeEntry } from '../../ui/profiles/LifeEntry';
import { LifeSection } from '../../ui/profiles/LifeSection';

export function ContactView({ ContactInformationResult }: { ContactInformationResult?: Value<typeof UserAddressItem> }) {
  const { Address1 = '', Address2 = '', City = '', CountryName = '' } = ContactInformationResult ?? {};
  const [first, ...rest] = [Address1, Address2, City, CountryName].filter(Boolean);
  if (!first) return null;
  return (
    <LifeSection title="Contact">
      <ul>
        <LifeEntry Icon={MapPin} title={first} detail={rest.join(', ')} />
      </ul>
    </LifeSection>
  );
}
