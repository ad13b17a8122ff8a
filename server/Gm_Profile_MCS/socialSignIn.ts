import { BeginSocialLogin, ClaimSocialAccount, EndSocialLogin, GetSocialProviders } from '../../app/Gm_Profile_MCS/serverActions';
import { answerEverybody } from '../calls/answer';
import { limit } from '../calls/limits';
import { demand } from '../calls/replies';
import { claim } from '../signIn/socialAccounts';
import { socialProviders } from '../signIn/socialProviders';
import { beginVisit, endVisit } from '../signIn/socialSignIn';
import { memberWithPassword } from './signIn';

const visits = limit(100, 15);

const offered = () => socialProviders.filter(({ clientId }) => clientId);

answerEverybody(GetSocialProviders, () => ({ Providers: offered().map(({ name }) => name) }));

answerEverybody(BeginSocialLogin, ({ Provider, IsInShell }, caller) => {
  const provider = offered().find(({ name }) => name === Provider);
  demand(provider && caller.phone, "That isn't available at the moment. Please use your e-mail address and password.");
  visits.count(caller.address);
  return { Address: beginVisit(provider, IsInShell, caller) };
});

answerEverybody(EndSocialLogin, ({ Visit, Proof, FirstName, LastName }) => {
  const user = JSON.stringify({ name: { firstName: FirstName, lastName: LastName } });
  return { Ticket: endVisit(Visit, { proof: Proof, user })?.ticket };
});

/** Needs the password, not just a session: otherwise, anybody with an unlocked phone could link their own account to the member. */
answerEverybody(ClaimSocialAccount, async ({ Account, Username, Password }, caller) => {
  const member = await memberWithPassword(Username, Password, caller);
  demand(member && claim(Account, member.ID, caller), 'That took too long. Please try again.');
  return {};
});
