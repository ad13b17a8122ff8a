import { BeginSocialLogin, GetSocialProviders } from '../../app/Gm_Profile_MCS/serverActions';
import { answerEverybody } from '../answer';
import { limit } from '../limits';
import { demand } from '../replies';
import { socialProviders } from '../socialProviders';
import { beginVisit } from '../socialSignIn';

const visits = limit(100, 15);

const offered = () => socialProviders.filter(({ clientId }) => clientId);

answerEverybody(GetSocialProviders, () => ({ Providers: offered().map(({ name }) => name) }));

answerEverybody(BeginSocialLogin, ({ Provider, IsInShell }, caller) => {
  const provider = offered().find(({ name }) => name === Provider);
  demand(provider && caller.phone, 'That is not available at the moment. Please use your e-mail address and password.');
  visits.count(caller.address);
  return { Address: beginVisit(provider, IsInShell, caller) };
});
