import type { SocialProfile } from '../../app/Gm_Profile_IS/access';
import type { Value } from '../../app/runtime/records/record';
import type { Caller } from '../calls/caller';
import { one, run } from '../database';
import { oneTimeKeys } from './oneTimeKeys';
import { HttpBinaryGet } from './socialPictures';
import type { SocialProvider } from './socialProviders';

/** An account at a provider, which has just confirmed that its owner is using this phone. */
export interface SocialAccount {
  provider: SocialProvider;
  profile: Pick<Value<typeof SocialProfile>, 'SocialID' | 'fname' | 'lname' | 'email'>;
  /** The provider has verified that the e-mail address belongs to this person. */
  isVerified: boolean;
  /** The address of the person's picture at the provider; empty if there is none. */
  picture: string;
}

/** Accounts that aren't linked to a member yet. Only a password can show whose they are. */
const unclaimed = oneTimeKeys<SocialAccount & { phone: string }>(30);

/** Returns the member whom the account belongs to: it was linked before, or has the member's verified e-mail address. */
export function ownerOf(account: SocialAccount): number | undefined {
  const { provider, profile, isVerified } = account;
  const known = one<{ MemberID: number }>`SELECT MemberID FROM SocialAccount WHERE Provider = ${provider.name} AND SocialID = ${profile.SocialID}`;
  if (known || !isVerified) return known?.MemberID;
  // An e-mail address can pass to another person, who then has a different account at the provider. So the address doesn't count if the
  // member has already linked an account there.
  const named = one<{ ID: number }>`
    SELECT ID FROM Member WHERE UserName = ${profile.email}
    AND NOT EXISTS (SELECT 1 FROM SocialAccount WHERE MemberID = Member.ID AND Provider = ${provider.name})`;
  if (named) setOwner(account, named.ID);
  return named?.ID;
}

function setOwner({ provider, profile }: SocialAccount, memberId: number): void {
  run`INSERT OR REPLACE INTO SocialAccount (Provider, SocialID, MemberID) VALUES (${provider.name}, ${profile.SocialID}, ${memberId})`;
}

/** The data that the phone needs to register a new member with this account, or to link it to an existing one after a password check. */
export async function introduce(account: SocialAccount, { phone }: Caller): Promise<Partial<Value<typeof SocialProfile>>> {
  const { provider, profile, picture } = account;
  const IsAddressKnown = one`SELECT 1 FROM Member WHERE UserName = ${profile.email}` !== undefined;
  return {
    ...profile,
    profilepic: IsAddressKnown ? '' : await HttpBinaryGet(provider, picture),
    mediaType: provider.name,
    Account: unclaimed.keep({ ...account, phone }),
    IsAddressKnown,
  };
}

/** Links the account to a member who has just entered the right password. Returns false if the account is no longer waiting. */
export function claim(key: string, memberId: number, { phone }: Caller): boolean {
  const account = unclaimed.take(key);
  if (account?.phone !== phone) return false;
  setOwner(account, memberId);
  return true;
}

/** Unlinks all of a member's accounts. Somebody who knew the old password may have linked their own. */
export function forgetAccountsOf(memberId: number): void {
  run`DELETE FROM SocialAccount WHERE MemberID = ${memberId}`;
}
