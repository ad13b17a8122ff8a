import { LogoutLocal } from '../Gm_Profile_MCS/account';
import { closeFeedback } from '../runtime/screens/feedback';
import { replaceScreen } from './screens';

export async function logOut(): Promise<void> {
  await LogoutLocal();
  // A message on the screen may still promise to send a change that has just been removed.
  closeFeedback();
  await replaceScreen('Login');
}
