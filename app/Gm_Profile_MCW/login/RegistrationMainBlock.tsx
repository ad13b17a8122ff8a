import { useEffect, useState } from 'react';
import { PostProfileRequest2 } from '../../Gm_Profile_IS/access';
import { SignUp } from '../../Gm_Profile_MCS/account';
import { LocalBatchList, LocalCountryList, LocalSchools } from '../../Gm_Profile_MCS/localTables';
import { DeleteSocialdata, LocalSocialData } from '../../Gm_Social_LIB/socialData';
import { SelectGradum } from '../../NativeSelect/SelectGradum';
import type { RowOf } from '../../runtime/database/localTable';
import { useLocalRows } from '../../runtime/questions/queries';
import { useStoredList } from '../../runtime/questions/storedList';
import { showFeedback } from '../../runtime/screens/feedback';
import { useVisitMemory } from '../../runtime/screens/visitState';
import { Checkbox } from '../../ui/forms/Checkbox';
import { TextField } from '../../ui/forms/Field';
import { Form } from '../../ui/forms/Form';
import { MissingLists } from '../../ui/forms/MissingLists';
import { optionsOf } from '../../ui/forms/options';
import { useForm } from '../../ui/forms/useForm';
import { Portrait } from '../../ui/pictures/Picture';
import { isCaptchaSolved } from '../captcha';
import { CountryCode } from '../Profile/CountryCode';
import type { AccountElsewhere } from './accountElsewhere';
import { BackHeader } from './BackHeader';
import { Captcha, useCaptcha } from './Captcha';
import { LegalLinks } from './LegalLinks';
import { forgetLeftRegistration, leaveRegistration, leftRegistration } from './leftRegistration';
import { SocialMediaIcons } from './SocialMediaIcons';
import styles from './signInPages.module.css';
import { blankRegistration, datesOfBirth, digitsOf, type Registration, validateRegistration } from './validateRegistration';

interface RegistrationMainBlockProps {
  /** A provider has just told us about this person. */
  isIntroduced: boolean;
  /** The provider's account that the form was filled in from, if any. */
  account?: AccountElsewhere;
  /** The member has been registered. */
  Event(UserID: string): void | Promise<void>;
  LoginNaviEvent(): void | Promise<void>;
  TicketEvent(Ticket: string): Promise<void>;
  BackFromRegistration(): void;
}

type Typed = Registration & { isPictureWanted: boolean };

export function RegistrationMainBlock({ isIntroduced, account, Event, LoginNaviEvent, TicketEvent, BackFromRegistration }: RegistrationMainBlockProps) {
  const schools = useStoredList(LocalSchools, { orderBy: 'Index' });
  const batches = useStoredList(LocalBatchList, { orderBy: 'Index' });
  const countries = useStoredList(LocalCountryList, { orderBy: 'Order' });
  const captcha = useCaptcha();
  const { recall, keep } = useVisitMemory<Registration | null>('registration');
  const [typedBefore] = useState(() => leftRegistration() ?? recall());
  // If somebody closed the app with this form open, what a provider said about them is still stored.
  const stored = useLocalRows(LocalSocialData)?.[0];
  const told = isIntroduced ? stored : undefined;
  // Delete what was stored for this form, so that the next person to open it doesn't see somebody else's data.
  useEffect(() => {
    forgetLeftRegistration();
    return () => {
      forgetLeftRegistration();
      keep(null);
      void DeleteSocialdata();
    };
  }, [keep]);
  const form = useForm({
    request: PostProfileRequest2,
    values: { ...blankRegistration, ...typedBefore, ...(told && namesOf(told)), isPictureWanted: true, isHuman: captcha.isBegun },
    check: ({ isHuman, isPictureWanted, ...typed }) => ({ ...validateRegistration(typed), isHuman: isHuman ? '' : 'Tick the box to continue.' }),
    send: (typed, { signal }) => register(typed, signal),
    sent: (UserID) => (UserID ? Event(UserID) : undefined),
  });

  /** Returns no id if the captcha needs attention first. */
  async function register(
    { Email, FName, LName, SchoolID, BatchID, DOB, CountryID, MobNo, isPictureWanted }: Typed,
    signal: AbortSignal,
  ): Promise<string | undefined> {
    const CaptchaResponse = await captcha.response();
    if (!CaptchaResponse) return;
    if (!(await isCaptchaSolved(CaptchaResponse))) {
      captcha.expire();
      return;
    }
    signal.throwIfAborted();
    const names = { Email: Email.trim(), FName: FName.trim(), LName: LName.trim(), MobNo: digitsOf(MobNo) };
    try {
      // Leaving the form doesn't cancel this: the server may already have created the account.
      const UserID = await SignUp({ ...names, SchoolID, BatchID, DOB, CountryID, CaptchaResponse }, isPictureWanted && told ? told.profilepic : '');
      if (signal.aborted) showFeedback('success', "Your account is ready. We've e-mailed you a first password.");
      return UserID;
    } catch (error) {
      captcha.renew();
      throw error;
    }
  }

  /** The entries go to the form that the provider's page leads back to. Somebody else may later go back to this one. */
  function leave(): void {
    leaveRegistration(typed);
    keep(null);
  }

  const { isHuman, isPictureWanted, ...typed } = form.values;
  // An update of the app may reload the page.
  useEffect(() => keep(typed));

  return (
    <>
      <BackHeader title="Create your account" BackEvent={BackFromRegistration} />
      <main className={styles.page}>
        {told && <p>We've filled in what we could from your other account. Please add the rest.</p>}
        <Form form={form} submit="Create account">
          <TextField label="First name" autoComplete="given-name" isTypedOnly {...form.field('FName')} />
          <TextField label="Last name" autoComplete="family-name" isTypedOnly {...form.field('LName')} />
          <TextField label="E-mail address" type="email" autoComplete="email" isTypedOnly {...form.field('Email')} />
          <MissingLists lists={[schools, batches, countries]} />
          <SelectGradum label="School" Options={optionsOf(schools, ({ SchoolName }) => SchoolName)} {...form.choice('SchoolID')} />
          <SelectGradum label="Year you left school" Options={optionsOf(batches, ({ BatchName }) => BatchName)} {...form.choice('BatchID')} />
          <TextField label="Date of birth" autoComplete="bday" {...datesOfBirth()} {...form.date('DOB')} />
          <CountryCode countries={countries} {...form.choice('CountryID')} />
          <TextField label="Mobile number" type="tel" autoComplete="tel-national" isTypedOnly {...form.field('MobNo')} />
          {told?.profilepic && (
            <Checkbox {...form.tick('isPictureWanted')}>
              <Portrait picture={told.profilepic} name="" />
              Show this picture on my profile
            </Checkbox>
          )}
          <Captcha captcha={captcha} error={form.errorOf('isHuman')} />
        </Form>
        <p className={styles.otherWay}>
          {account ? `Already a member? Log in with your password this time. From then on, you can use ${account.Provider}.` : 'Already a member?'}{' '}
          <button type="button" onClick={LoginNaviEvent}>
            Log in
          </button>
        </p>
        <SocialMediaIcons LeaveEvent={leave} TicketEvent={TicketEvent} />
        <LegalLinks />
      </main>
    </>
  );
}

/** Some providers don't share the whole name or the e-mail address. Those fields keep what was typed. */
function namesOf({ fname, lname, email }: RowOf<typeof LocalSocialData>): Partial<Registration> {
  return { ...(fname && { FName: fname }), ...(lname && { LName: lname }), ...(email && { Email: email }) };
}
