import { isSignedIn } from '../../Gm_Profile_MCS/account';
import { LocalLoginDetails, OnBoardingScreen } from '../../Gm_Profile_MCS/localTables';
import { logError } from '../../runtime/log';

/** Longer than any database takes that will open at all. */
const patienceSeconds = 9;

/** The first screen for whoever has started the app; the guests' one where the phone does not tell in time. */
export function whereToStart(): Promise<'Home' | 'OnBoardingScreen' | 'Login' | 'PreLogin'> {
  const patienceOver = new Promise<'PreLogin'>((resolve) => setTimeout(resolve, patienceSeconds * 1000, 'PreLogin'));
  return Promise.race([readStart(), patienceOver]).catch((error) => {
    logError('Splash', error);
    return 'PreLogin';
  });
}

async function readStart() {
  if (await isSignedIn()) return 'Home';
  const slides = await OnBoardingScreen.read({ where: { IsShown: true }, max: 1 });
  if (!slides.length) return 'OnBoardingScreen';
  return (await LocalLoginDetails.first()).isRememberMe ? 'Login' : 'PreLogin';
}
