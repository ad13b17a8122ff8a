import { dateText, parseDateTime } from '../../app/runtime/format';
import { one } from '../database';

const longestEmail = 254;

export function isEmail(text: string): boolean {
  return text.length <= longestEmail && /^[^\s@<>(),;:"\\]+@[^\s@<>(),;:"\\]+\.[^\s@<>(),;:"\\]+$/.test(text);
}

/** A day that there was, within a lifetime. */
export function isDateOfBirth(text: string): boolean {
  const date = parseDateTime(text);
  return date !== undefined && dateText(date) === text.slice(0, 10) && date.getFullYear() >= 1900 && date.getTime() < Date.now();
}

export const isMobileNumber = (text: string) => /^\d{4,15}$/.test(text);

export const isCountry = (ID: number) => !!one`SELECT 1 FROM Country WHERE ID = ${ID}`;
