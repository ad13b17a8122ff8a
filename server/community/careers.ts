import { GetCareersLinks } from '../../app/Gm_Career_MCW/serverActions';
import { fromJsonText, toJsonText, type Value } from '../../app/runtime/records/record';
import { one, run } from '../database';

const name = 'careers links';
const { outputs } = GetCareersLinks;

export type CareersLinks = Value<typeof outputs>;

/** The links on the app's careers page. */
export function careersLinks(): CareersLinks {
  return fromJsonText(outputs, one<{ Value: string }>`SELECT Value FROM Setting WHERE Name = ${name}`?.Value ?? '');
}

export function changeCareersLinks(links: Partial<CareersLinks>): void {
  run`INSERT OR REPLACE INTO Setting (Name, Value) VALUES (${name}, ${toJsonText(outputs, { ...careersLinks(), ...links })})`;
}
