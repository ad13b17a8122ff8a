import { isSignedIn } from '../../Gm_Profile_MCS/account';
import { LocalLoginDetails, OnBoardingScreen } from '../../Gm_Profile_MCS/localTables';
import { databaseLoaded, hasDatabase } from '../../runtime/database/encryptedDatabase';
import { logError } from '../../runtime/log';

const pause = (seconds: number) => new Promise((resolve) => setTimeout(resolve, seconds * 1000));

/** A slow network may take its time for the database's program, and a busy phone for opening the file. */
const patience = { loading: 30, opening: 12 };

/** The first screen for whoever has started the app; the guests' one where the phone does not tell in time. */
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
