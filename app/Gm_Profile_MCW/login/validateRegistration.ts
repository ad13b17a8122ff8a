import { ValidateTextData } from '../../Gm_Profile_MCS/ValidateTextData';
import { dateText, hasWebAddress } from '../../runtime/texts/format';
import type { Faults } from '../../ui/forms/useForm';

/** The values of the form; an id of 0 means that nothing has been chosen. */
export const blankRegistration = { FName: '', LName: '', Email: '', SchoolID: 0, BatchID: 0, DOB: '', CountryID: 0, MobNo: '' };

export type Registration = typeof blankRegistration;

const youngestAge = 10;

export function datesOfBirth(): { min: string; max: string } {
  const today = new Date();
  return { min: '1900-01-01', max: dateText(new Date(today.getFullYear() - youngestAge, today.getMonth(), today.getDate())) };
}

/** Removes spaces, dots, hyphens and brackets from a phone number: the server accepts only digits. */
export const digitsOf = (MobNo: string) => MobNo.replace(/[\s().-]/g, '');

const is = (text: string, form: Parameters<typeof ValidateTextData>[1]) => ValidateTextData(text, form).IsValid;

export function validateNamesAndBirth(typed: Pick<Registration, 'FName' | 'LName' | 'DOB'>): Faults<Pick<Registration, 'FName' | 'LName' | 'DOB'>> {
  const { FName, LName, DOB } = typed;
  const { min, max } = datesOfBirth();
  const day = DOB.slice(0, 10);
  const faults: Faults<typeof typed> = {};
  if (!is(FName, 'some text')) faults.FName = 'Enter your first name.';
  if (!is(LName, 'some text')) faults.LName = 'Enter your last name.';
  for (const name of ['FName', 'LName'] as const) if (hasWebAddress(typed[name])) faults[name] = 'Leave web addresses out of your name.';
  if (!day) faults.DOB = 'Choose your date of birth.';
  else if (day < min || day > max) faults.DOB = 'Check your year of birth.';
  return faults;
}

export const emailFault = (Email: string) => (is(Email, 'e-mail address') ? '' : 'That address looks incomplete. Try name@example.org.');

export const mobileFault = (MobNo: string) => (is(digitsOf(MobNo), 'phone number') ? '' : 'Check the number. Enter digits only, without the country code.');

export function validateRegistration(typed: Registration): Faults<Registration> {
  const { Email, SchoolID, BatchID, CountryID, MobNo } = typed;
  const faults: Faults<Registration> = validateNamesAndBirth(typed);
  if (!Email) faults.Email = 'Enter your e-mail address.';
  else if (emailFault(Email)) faults.Email = emailFault(Email);
  if (!SchoolID) faults.SchoolID = 'Choose your school.';
  if (!BatchID) faults.BatchID = 'Choose the year you left school.';
  if (!CountryID) faults.CountryID = 'Choose your country code.';
  if (!MobNo) faults.MobNo = 'Enter your mobile number.';
  else if (mobileFault(MobNo)) faults.MobNo = mobileFault(MobNo);
  return faults;
}
