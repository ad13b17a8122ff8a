import { useState } from 'react';
import { SignUp } from '../../Gm_Profile_MCS/account';
import { LocalBatchList, LocalCountryList, LocalSchools } from '../../Gm_Profile_MCS/localTables';
import { SelectGradum, type SelectOption } from '../../NativeSelect/SelectGradum';
import { type ListState, useStoredList } from '../../runtime/listState';
import { ActionButton } from '../../ui/ActionButton';
import { TextField } from '../../ui/Field';
import { Form } from '../../ui/Form';
import { isCaptchaSolved } from '../captcha';
import { BottomAlert } from '../Utility/BottomAlert';
import { BackHeader } from './BackHeader';
import { Captcha, useCaptcha } from './Captcha';
import { LegalLinks } from './LegalLinks';
import { type Loggedin, SocialMediaIcons } from './SocialMediaIcons';
import styles from './signInPages.module.css';
import { blankRegistration, datesOfBirth, digitsOf, type Registration, type RegistrationValidation, validateRegistration } from './validateRegistration';

interface RegistrationMainBlockProps {
  /** The server has answered. */
  Event(SuccessFlag: boolean, Msg: string, UserID: string): void | Promise<void>;
  LoginNaviEvent(): void | Promise<void>;
  BackFromRegistration(): void;
  /** Something was changed, so a message about the last try is out of date. */
  AlertCloseEvent(): void;
}

/** The server takes no longer one. */
const longestName = 100;

export function RegistrationMainBlock({ Event, LoginNaviEvent, BackFromRegistration, AlertCloseEvent }: RegistrationMainBlockProps) {
  const schools = useStoredList(LocalSchools, 'PreLogin', { orderBy: 'Index' });
  const batches = useStoredList(LocalBatchList, 'Masters', { orderBy: 'Index' });
  const countries = useStoredList(LocalCountryList, 'Masters', { orderBy: 'Order' });
  const options = {
    SchoolID: optionsOf(schools, ({ SchoolName }) => SchoolName),
    BatchID: optionsOf(batches, ({ BatchName }) => BatchName),
    CountryID: optionsOf(countries, ({ CountryName, PhoneCode }) => (PhoneCode ? `${CountryName} (${PhoneCode})` : CountryName)),
  };
  const [typed, setTyped] = useState(blankRegistration);
  const [faults, setFaults] = useState<RegistrationValidation>({});
  const [alertMessage, setAlertMessage] = useState('');
  const captcha = useCaptcha();

  const closeAlert = () => setAlertMessage('');

  function closeAlerts(): void {
    closeAlert();
    AlertCloseEvent();
  }

  function change(values: Partial<Registration>): void {
    setTyped((others) => ({ ...others, ...values }));
    setFaults((others) => ({ ...others, ...Object.fromEntries(Object.keys(values).map((field) => [field, undefined])) }));
    closeAlerts();
  }

  const textField = (field: keyof Registration) => ({
    value: typed[field],
    error: faults[field],
    onChange: (value: string) => change({ [field]: value }),
    onFocus: closeAlert,
  });

  /** A choice that has left its list since is none. */
  const chosen = (field: keyof typeof options) => (options[field].some(({ Code }) => Code === typed[field]) ? typed[field] : '0');

  const picker = (field: keyof typeof options) => ({
    Options: options[field],
    SelectedCode: chosen(field),
    error: faults[field],
    OnItemChange: (code: string) => change({ [field]: code }),
  });

  async function submit(): Promise<void> {
    closeAlerts();
    const registration = { ...typed, SchoolID: chosen('SchoolID'), BatchID: chosen('BatchID'), CountryID: chosen('CountryID') };
    const found = validateRegistration(registration);
    if (!captcha.isBegun) found.CaptchaResponse = 'Tick the box to go on.';
    setFaults(found);
    if (Object.keys(found).length) return;
    const CaptchaResponse = await captcha.response();
    if (!CaptchaResponse) return;
    if (!(await isCaptchaSolved(CaptchaResponse))) return captcha.expire();
    await send(registration, CaptchaResponse);
  }

  async function send({ Email, FName, LName, SchoolID, BatchID, DOB, CountryID, MobNo }: Registration, CaptchaResponse: string): Promise<void> {
    const names = { Email: Email.trim(), FName: FName.trim(), LName: LName.trim() };
    const ids = { SchoolID: Number(SchoolID), BatchID: Number(BatchID), CountryID: Number(CountryID) };
    let isRegistered = false;
    try {
      const answer = await SignUp({ ...names, ...ids, DOB: `${DOB} 00:00:00`, MobNo: digitsOf(MobNo), CaptchaResponse });
      isRegistered = answer.SuccessFlag;
      await Event(answer.SuccessFlag, answer.Message, answer.UserID);
    } finally {
      if (!isRegistered) captcha.renew();
    }
  }

  const socialMediaIconsLoggedin: Loggedin = (FName, LName, Email, SuccessFlag, ErrorMsg) => {
    if (SuccessFlag) change({ FName, LName, Email });
    else setAlertMessage(ErrorMsg);
  };

  return (
    <>
      <BackHeader title="Create your account" BackEvent={BackFromRegistration} />
      <main className={styles.page}>
        <Form submit="Create account" onSubmit={submit}>
          <TextField label="First name" autoComplete="given-name" maxLength={longestName} isTypedOnly {...textField('FName')} />
          <TextField label="Last name" autoComplete="family-name" maxLength={longestName} isTypedOnly {...textField('LName')} />
          <TextField label="E-mail address" type="email" autoComplete="email" isTypedOnly {...textField('Email')} />
          <MissingLists lists={[schools, batches, countries]} />
          <SelectGradum label="School" {...picker('SchoolID')} />
          <SelectGradum label="Year of passing" {...picker('BatchID')} />
          <TextField label="Date of birth" type="date" autoComplete="bday" {...datesOfBirth()} {...textField('DOB')} />
          <SelectGradum label="Country code" {...picker('CountryID')} />
          <TextField label="Mobile number" type="tel" autoComplete="tel-national" isTypedOnly {...textField('MobNo')} />
          <Captcha captcha={captcha} error={faults.CaptchaResponse} />
        </Form>
        <p className={styles.otherWay}>
          Already a member?{' '}
          <button type="button" onClick={LoginNaviEvent}>
            Log in
          </button>
        </p>
        <p className={styles.or}>or continue with</p>
        <SocialMediaIcons Loggedin={socialMediaIconsLoggedin} />
        <LegalLinks />
      </main>
      {alertMessage && <BottomAlert msg={alertMessage} CloseEvent={closeAlert} />}
    </>
  );
}

function optionsOf<Row extends { Id: number }>(list: ListState<Row>, nameOf: (row: Row) => string): SelectOption[] {
  if (list.is === 'ready') return list.rows.map((row) => ({ Code: String(row.Id), Value: nameOf(row) }));
  return [{ Code: '0', Value: list.is === 'loading' ? 'Loading…' : 'Select' }];
}

/** Without its lists nobody can complete the form. */
function MissingLists({ lists }: { lists: ListState<unknown>[] }) {
  const failed = lists.filter((list) => list.is === 'failed');
  const retry = () => {
    for (const list of failed) list.retry();
  };
  if (!failed.length) return null;
  return (
    <div className={styles.missing} role="alert">
      <p>We could not load the schools and years. Check your connection.</p>
      <ActionButton look="pill" onClick={retry}>
        Try again
      </ActionButton>
    </div>
  );
}
