import { useEffect } from 'react';
import { isRouteErrorResponse, useRouteError } from 'react-router';
import { isOnline, onNetworkStatus } from '../../platform/network';
import { logError } from '../../runtime/log';
import { reopenScreen } from '../../runtime/screens/navigation';
import { ActionButton } from '../../ui/buttons/ActionButton';
import { addressOf } from '../screens';
import { reloadPage } from '../updatePage';
import styles from './ErrorPage.module.css';

/** Some browsers keep treating a file as missing until the page is reloaded. */
async function tryAgain(): Promise<void> {
  if ((await reopenScreen()) || !isOnline()) return;
  const isConnected = await fetch('/', { cache: 'no-store' }).then(
    ({ ok }) => ok,
    () => false,
  );
  if (isConnected) await reloadPage();
}

/** Tries twice: the phone reports that it is online a moment before requests get through. */
async function reopenWithNetwork(): Promise<void> {
  if (!(await reopenScreen()) && isOnline()) setTimeout(tryAgain, 2000);
}

/** Shown if a screen fails or doesn't exist. It says what to do, not what broke. */
export function ErrorPage() {
  const error = useRouteError();
  const isUnknown = isRouteErrorResponse(error) && error.status === 404;
  useEffect(() => logError('ErrorPage', error), [error]);
  useEffect(() => (isUnknown ? undefined : onNetworkStatus(reopenWithNetwork)), [isUnknown]);

  return (
    <main className={styles.page}>
      <h1>{isUnknown ? "This page doesn't exist" : "We couldn't show this page"}</h1>
      {!isUnknown && <p>{isOnline() ? 'Something went wrong. Trying again often helps.' : "You're offline. Connect to the internet and try again."}</p>}
      {!isUnknown && <ActionButton onClick={tryAgain}>Try again</ActionButton>}
      <ActionButton look={isUnknown ? 'primary' : 'plain'} onClick={() => location.assign(addressOf('Splash'))}>
        Go to the start page
      </ActionButton>
    </main>
  );
}
