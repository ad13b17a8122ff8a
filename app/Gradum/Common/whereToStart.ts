import { isSignedIn } from '../../Gm_Profile_MCS/account';
import { LocalLoginDetails, OnBoardingScreen } from '../../Gm_Profile_MCS/localTables';
import { databaseLoaded, hasDatabase } from '../../runtime/database/encryptedDatabase';
import { logError } from '../../runtime/log';

const pause = (seconds: number) => new Promise((resolve) => setTimeout(resolve, seconds * 1000));

/** In seconds. Loading the database code can take long on a slow network, and opening the file on a busy phone. */
const patience = { loading: 30, opening: 12 };

/** The first screen after the start. If the phone's database doesn't open in time, it is the one for guests. */
export function whereToStart(): Promise<'Home' | 'OnBoardingScreen' | 'Login' | 'PreLogin'> {
  const patienceOver = Promise.race([databaseLoaded, pause(patience.loading)])
    .then(() => pause(patience.opening))
    .then(() => 'PreLogin' as const);
  return Promise.race([readStart(), patienceOver]).catch((error) => {
    logError('Splash', error);
    return 'PreLogin';
  });
}

async function readStart() {
  if (!(await hasDatabase())) return 'OnBoardingScreen';
  if (await isSignedIn()) return 'Home';
  const slides = await OnBoardingScreen.read({ where: { IsShown: true }, max: 1 });
  if (!slides.length) return 'OnBoardingScreen';
  return (await LocalLoginDetails.first()).isRememberMe ? 'Login' : 'PreLogin';
}
