import { ValidateTextData } from '../../Gm_Profile_MCS/ValidateTextData';
import { dateText, hasWebAddress } from '../../runtime/format';
import type { Faults } from '../../ui/useForm';

/** As typed and chosen; an id of 0 stands for no choice. */
export const blankRegistration = { FName: '', LName: '', Email: '', SchoolID: 0, BatchID: 0, DOB: '', CountryID: 0, MobNo: '' };

export type Registration = typeof blankRegistration;

const youngestAge = 10;

export function datesOfBirth(today = new Date()): { min: string; max: string } {
  return { min: '1900-01-01', max: dateText(new Date(today.getFullYear() - youngestAge, today.getMonth(), today.getDate())) };
}

/** People write a number in groups; the server wants its digits. */
export const digitsOf = (MobNo: string) => MobNo.replace(/[\s().-]/g, '');

export function validateRegistration(typed: Registration): Faults<Registration> {
  const { FName, LName, Email, SchoolID, BatchID, DOB, CountryID, MobNo } = typed;
  const is = (text: string, form: Parameters<typeof ValidateTextData>[1]) => ValidateTextData(text, form).IsValid;
  const { min, max } = datesOfBirth();
  const day = DOB.slice(0, 10);
  const faults: Faults<Registration> = {};
  if (!is(FName, 'some text')) faults.FName = 'Type your first name.';
  if (!is(LName, 'some text')) faults.LName = 'Type your last name.';
  for (const name of ['FName', 'LName'] as const) if (hasWebAddress(typed[name])) faults[name] = 'Leave web addresses out of your name.';
  if (!Email) faults.Email = 'Type your e-mail address.';
  else if (!is(Email, 'e-mail address')) faults.Email = 'That address looks unfinished. Try name@example.org.';
  if (!SchoolID) faults.SchoolID = 'Choose your school.';
  if (!BatchID) faults.BatchID = 'Choose the year in which you left school.';
  if (!day) faults.DOB = 'Choose the day on which you were born.';
  else if (day < min || day > max) faults.DOB = 'Check the year of your birth.';
  if (!CountryID) faults.CountryID = 'Choose your country code.';
  if (!MobNo) faults.MobNo = 'Type your mobile number.';
  else if (!is(digitsOf(MobNo), 'phone number')) faults.MobNo = 'Type the number without its country code, in digits only.';
  return faults;
}
