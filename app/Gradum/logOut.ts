import { LogoutLocal } from '../Gm_Profile_MCS/account';
import { replaceScreen } from './screens';

export async function logOut(): Promise<void> {
  await LogoutLocal();
  await replaceScreen('Login');
}
