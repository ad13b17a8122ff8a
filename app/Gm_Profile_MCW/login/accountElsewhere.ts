import type { Stranger } from '../../Gm_Profile_MCS/account';

/** An account at a provider that can't sign in its owner yet. */
export interface AccountElsewhere {
  Provider: string;
  /** A key that links the account to a member, together with their password. Empty if there is no such account, or after a reload. */
  Account: string;
  /** The owner's e-mail address here, if they are known to be a member. */
  username: string;
}

export const accountOf = ({ mediaType, Account, IsAddressKnown, email }: Stranger): AccountElsewhere => ({
  Provider: mediaType,
  Account,
  username: IsAddressKnown ? email : '',
});
