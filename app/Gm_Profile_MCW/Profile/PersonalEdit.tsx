import { PostUpdateUserPerDetailsRequest } from '../../Gm_Profile_IS/profileRequests';
import { LocalGenderList, LocalProfilePersonalDetails } from '../../Gm_Profile_MCS/localTables';
import { UpdatePersonalInfo } from '../../Gm_Profile_MCS/profile';
import { SelectGradum } from '../../NativeSelect/SelectGradum';
import type { RowOf } from '../../runtime/database/localTable';
import { useStoredList } from '../../runtime/questions/storedList';
import { Checkbox } from '../../ui/forms/Checkbox';
import { TextField } from '../../ui/forms/Field';
import { Form } from '../../ui/forms/Form';
import { MissingLists } from '../../ui/forms/MissingLists';
import { optionsOf } from '../../ui/forms/options';
import { TextArea } from '../../ui/forms/TextArea';
import { useForm } from '../../ui/forms/useForm';
import { datesOfBirth, digitsOf, emailFault, mobileFault, validateNamesAndBirth } from '../login/validateRegistration';
import { CountryAndCity, cityFault, useCities, useCountries } from './CountryAndCity';
import { CountryCode } from './CountryCode';
import styles from './PersonalEdit.module.css';
import { StoredSection } from './StoredSection';

export function PersonalEdit({ PersonalInfoEvent }: { PersonalInfoEvent(): Promise<void> }) {
  return <StoredSection table={LocalProfilePersonalDetails}>{(details) => <DetailsForm details={details} onSaved={PersonalInfoEvent} />}</StoredSection>;
}

function DetailsForm({ details, onSaved }: { details: RowOf<typeof LocalProfilePersonalDetails>; onSaved(): Promise<void> }) {
  const countries = useCountries();
  const genders = useStoredList(LocalGenderList, { orderBy: 'Index' });
  const { FName, LName, DOB, GenderID, CountryID, MobNo, SecEmail, IsComSecEmail, Title, AboutMe } = details;
  const CityID = Number(details.CityID);
  const form = useForm({
    request: PostUpdateUserPerDetailsRequest,
    draft: 'personal details',
    values: { FName, LName, DOB, GenderID, CountryID, CityID, MobCountryID: 0, MobNo, SecEmail, IsComSecEmail, Title, AboutMe },
    check: (typed) => ({
      ...validateNamesAndBirth(typed),
      MobCountryID: typed.MobNo && !typed.MobCountryID && !details.ISDCode ? 'Choose your country code.' : '',
      MobNo: typed.MobNo && mobileFault(typed.MobNo),
      SecEmail: typed.SecEmail || typed.IsComSecEmail ? emailFault(typed.SecEmail) : '',
      CityID: typed.CountryID && typed.CountryID !== CountryID ? cityFault(typed.CityID, cities) : '',
    }),
    send: (_, { changed: { MobCountryID, MobNo, SecEmail, ...others }, deed }) =>
      UpdatePersonalInfo(
        {
          ...others,
          // 0 means that the country code is unchanged: the phone knows only the code, not the country's id.
          MobCountryID: MobCountryID || undefined,
          MobNo: MobNo && digitsOf(MobNo),
          SecEmail: SecEmail?.trim(),
        },
        deed,
      ),
    sent: onSaved,
  });
  const cities = useCities(countries, form.values.CountryID);
  return (
    <Form form={form} submit="Save">
      <TextField label="First name" autoComplete="given-name" {...form.field('FName')} />
      <TextField label="Last name" autoComplete="family-name" {...form.field('LName')} />
      <TextField label="What you do (optional)" {...form.field('Title')} />
      <TextField label="Date of birth" autoComplete="bday" {...datesOfBirth()} {...form.date('DOB')} />
      <MissingLists lists={[countries]} />
      <SelectGradum label="Gender (optional)" Options={optionsOf(genders, ({ Gender }) => Gender)} {...form.choice('GenderID')} />
      <CountryAndCity isOptional place={form.values} saved={form.given} countries={countries} cities={cities} errorOf={form.errorOf} onChange={form.change} />
      <div className={styles.phone}>
        <CountryCode countries={countries} present={details.ISDCode} {...form.choice('MobCountryID')} />
        <TextField label="Mobile number (optional)" type="tel" autoComplete="tel-national" placeholder="Mobile Number" {...form.field('MobNo')} />
      </div>
      <TextField label="Second e-mail address (optional)" type="email" autoComplete="email" {...form.field('SecEmail')} />
      <Checkbox {...form.tick('IsComSecEmail')}>Show others this address instead</Checkbox>
      <TextArea label="About me (optional)" rows={8} {...form.field('AboutMe')} />
    </Form>
  );
}
