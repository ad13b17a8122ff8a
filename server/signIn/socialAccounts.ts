import type { SocialProfile } from '../../app/Gm_Profile_IS/access';
import type { Value } from '../../app/runtime/records/record';
import type { Caller } from '../calls/caller';
import { one, run } from '../database';
import { oneTimeKeys } from './oneTimeKeys';
import { HttpBinaryGet } from './socialPictures';
import type { SocialProvider } from './socialProviders';

/** An account elsewhere, whose provider has just told us that its owner holds this phone. */
export interface SocialAccount {
  provider: SocialProvider;
  profile: Pick<Value<typeof SocialProfile>, 'SocialID' | 'fname' | 'lname' | 'email'>;
  /** The provider has made sure that the e-mail address is this person's. */
  isVerified: boolean;
  /** Where the provider shows this person's picture. Empty where it has none. */
  picture: string;
}

/** Accounts whose owners may be members, which only a password can tell. */
const unclaimed = oneTimeKeys<SocialAccount & { phone: string }>(30);

/** The member whose account it is, by an earlier proof or by the verified address with which he logs in. */
export function ownerOf(account: SocialAccount): number | undefined {
  const { provider, profile, isVerified } = account;
  const known = one<{ MemberID: number }>`SELECT MemberID FROM SocialAccount WHERE Provider = ${provider.name} AND SocialID = ${profile.SocialID}`;
  if (known || !isVerified) return known?.MemberID;
  // An address can pass on to somebody else, who then comes with another account than the one we know.
  const named = one<{ ID: number }>`
    SELECT ID FROM Member WHERE UserName = ${profile.email}
    AND NOT EXISTS (SELECT 1 FROM SocialAccount WHERE MemberID = Member.ID AND Provider = ${provider.name})`;
  if (named) setOwner(account, named.ID);
  return named?.ID;
}

function setOwner({ provider, profile }: SocialAccount, memberId: number): void {
  run`INSERT OR REPLACE INTO SocialAccount (Provider, SocialID, MemberID) VALUES (${provider.name}, ${profile.SocialID}, ${memberId})`;
}

/** What the phone needs to register somebody whose account is no member's yet, or to claim it once a password has told whose it is. */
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

/** From now on that account signs in the member, who has just proved himself. Says whether it was still waiting. */
export function claim(key: string, memberId: number, { phone }: Caller): boolean {
  const account = unclaimed.take(key);
  if (account?.phone !== phone) return false;
  setOwner(account, memberId);
  return true;
}

/** Whoever has learnt a member's password may have claimed an account of his own with it. */
export function forgetAccountsOf(memberId: number): void {
  run`DELETE FROM SocialAccount WHERE MemberID = ${memberId}`;
}
