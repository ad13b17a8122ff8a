import type { Stranger } from '../../Gm_Profile_MCS/account';

/** An account at a provider that does not sign in its owner yet. */
export interface AccountElsewhere {
  Provider: string;
  /** With it and his password it does from then on. Empty where there is no such account, or no longer. */
  Account: string;
  /** The e-mail address by which its owner is a member, where that is known. */
  username: string;
}

export const accountOf = ({ mediaType, Account, IsAddressKnown, email }: Stranger): AccountElsewhere => ({
  Provider: mediaType,
  Account,
  username: IsAddressKnown ? email : '',
});
