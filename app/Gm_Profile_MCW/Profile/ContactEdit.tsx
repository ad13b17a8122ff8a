import { LocalProfileContactDetails } from '../../Gm_Profile_MCS/localTables';
import { UpdateContactInfo } from '../../Gm_Profile_MCS/profile';
import type { RowOf } from '../../runtime/database/localTable';
import { TextField } from '../../ui/forms/Field';
import { Form } from '../../ui/forms/Form';
import { MissingLists } from '../../ui/forms/MissingLists';
import { useForm } from '../../ui/forms/useForm';
import { CountryAndCity, cityFault, useCities, useCountries } from './CountryAndCity';
import { StoredSection } from './StoredSection';

export function ContactEdit({ Submit }: { Submit(): Promise<void> }) {
  return <StoredSection table={LocalProfileContactDetails}>{(address) => <AddressForm address={address} onSaved={Submit} />}</StoredSection>;
}

function AddressForm({ address, onSaved }: { address: RowOf<typeof LocalProfileContactDetails>; onSaved(): Promise<void> }) {
  const countries = useCountries();
  const { Id: ID, Address1, Address2, CountryID, CityID } = address;
  const form = useForm({
    draft: 'address',
    values: { Address1, Address2, CountryID, CityID },
    check: (typed) => ({
      Address1: typed.Address1.trim() ? '' : 'Enter your street and house number.',
      CountryID: typed.CountryID ? '' : 'Choose your country.',
      CityID: cityFault(typed.CityID, cities),
    }),
    send: (_, { changed, deed }) => UpdateContactInfo({ ID, ...changed }, deed),
    sent: onSaved,
  });
  const cities = useCities(countries, form.values.CountryID);
  return (
    <Form form={form} submit="Save">
      <TextField label="Address" autoComplete="address-line1" {...form.field('Address1')} />
      <TextField label="Second line (optional)" autoComplete="address-line2" {...form.field('Address2')} />
      <MissingLists lists={[countries]} />
      <CountryAndCity place={form.values} saved={form.given} countries={countries} cities={cities} errorOf={form.errorOf} onChange={form.change} />
    </Form>
  );
}
