import { forms } from '../../app/Gm_Profile_MCS/ValidateTextData';
import { hasWebAddress, parseDateTime } from '../../app/runtime/texts/format';
import { demand } from '../calls/replies';
import { one } from '../database';

export const isEmail = (text: string) => forms['e-mail address'].test(text);

export const isMobileNumber = (text: string) => forms['phone number'].test(text);

/** Some Unicode letters are invisible, so they don't count. */
const isName = (text: string) => /(?!\p{Default_Ignorable_Code_Point})\p{L}/u.test(text);

/** Names appear in public lists, so they must not contain advertising. */
export function demandNames(FName: string, LName: string): void {
  demand(isName(FName), 'Please enter your first name.');
  demand(isName(LName), 'Please enter your last name.');
  demand(!hasWebAddress(FName) && !hasWebAddress(LName), 'Please leave web addresses out of your name.');
}

/** Whether a living person can have this date of birth. */
export function isDateOfBirth(text: string): boolean {
  const date = parseDateTime(text);
  return date !== undefined && date.getFullYear() >= 1900 && date.getTime() < Date.now();
}

export const isCountry = (ID: number) => !!one`SELECT 1 FROM Country WHERE ID = ${ID}`;
