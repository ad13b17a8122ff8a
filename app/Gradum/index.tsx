import '../platform/oldWebViews';
import '@fontsource-variable/figtree/wght.css';
import '../ui/theme.css';
import { QueryClientProvider } from '@tanstack/react-query';
import { createRoot } from 'react-dom/client';
import { RouterProvider } from 'react-router/dom';
import { endLeftSessions } from '../Gm_Profile_MCS/leftSessions';
import { whatIsKnown } from '../Gm_Profile_MCS/whatIsKnown';
import { keepApplicationFiles } from '../platform/application';
import { isInShell, onLinkToApp } from '../platform/browser';
import { deviceInformation, readDeviceInformation } from '../platform/device';
import { watchNetwork } from '../platform/network';
import { fillIn } from '../runtime/calls/call';
import { MemberSession, readSession, replaceSession } from '../runtime/calls/memberSession';
import { connectTo } from '../runtime/calls/serverCall';
import { databaseLoaded, hasDatabase, openEncryptedDatabase } from '../runtime/database/encryptedDatabase';
import { onTableChanged } from '../runtime/database/localDatabase';
import { prepareLocalTables } from '../runtime/database/localTable';
import { keepSending } from '../runtime/deeds/deeds';
import { logError } from '../runtime/log';
import { keepLive } from '../runtime/questions/live';
import { queryClient } from '../runtime/questions/queries';
import { keepFocus } from '../runtime/screens/focus';
import { forgetVisitor, startRouter } from '../runtime/screens/navigation';
import { keepVisits, restoreVisits } from '../runtime/screens/visitState';
import { Desktop } from './Common/Desktop';
import { flowErrorHandler, handleSessionEnd } from './Common/handleError';
import { UnsafeAddress } from './Common/UnsafeAddress';
import { localTables } from './localTables';
import { OnApplicationReady } from './OnApplicationReady';
import { routes } from './routes';
import { openSocialSignIn } from './screens';
import { updatePage } from './updatePage';
import './allServerActions';
import './sync';

const handleScreenError = flowErrorHandler('MainFlow_Phone');

const root = createRoot(document.getElementById('root')!);

const desktop = matchMedia('(min-width: 900px)');

if (desktop.matches && !isInShell()) root.render(<Desktop />);
else if (isSecureContext || isInShell()) start();
else root.render(<UnsafeAddress />);

// Switch to the desktop view if the window becomes wide enough. Not on tablets: turning one must not reload the app.
if (!isInShell() && !desktop.matches && matchMedia('(pointer: fine)').matches) desktop.addEventListener('change', () => location.reload());

function start(): void {
  addEventListener('unhandledrejection', (event) => handleScreenError(event.reason));
  // Events without an error object are harmless messages from the browser itself.
  addEventListener('error', ({ error }) => error && handleScreenError(error));

  // If the user goes back to the app from another website, Safari shows the old page as it was. Somebody else may have signed in since, so
  // this reloads it, at the same place.
  addEventListener('pagehide', ({ persisted }) => persisted && keepVisits());
  addEventListener('pageshow', ({ persisted }) => {
    if (!persisted) return;
    // With `hidden`, the page would lose its height, and with it the scroll position.
    document.body.style.visibility = 'hidden';
    location.reload();
  });

  queryClient.getQueryCache().config.onError = (error, { meta }) => {
    if (meta?.isSync) logError('sync', error);
    handleSessionEnd(error);
  };

  // If a member signs in or out in another tab, everything this tab remembers is out of date.
  onTableChanged((table, isByOtherTab) => {
    if (table !== MemberSession.name) return;
    if (!isByOtherTab) return forgetVisitor();
    sessionStorage.clear();
    location.reload();
  });

  connectTo({ address: import.meta.env.VITE_SERVER ?? '', readSession, replaceSession, phone: () => deviceInformation().Uuid, update: updatePage });
  fillIn(whatIsKnown);

  // At the first start, load the first screen before the database code: on a slow network, they would delay each other.
  void hasDatabase()
    .then(async (has) => has || (await import('./MainFlow_Phone/OnBoardingScreen')))
    .catch(() => {})
    .then(openLocalDatabase);
  watchNetwork().catch(handleScreenError);
  readDeviceInformation().catch(handleScreenError);
  OnApplicationReady().catch(handleScreenError);
  keepSending();
  void endLeftSessions();
  keepLive();
  keepFocus();
  onLinkToApp(({ searchParams }) => openSocialSignIn(searchParams.get('Ticket') ?? '')).catch(handleScreenError);
  // This waits until the database code has loaded, because the first screens need a slow network for themselves.
  databaseLoaded.then(keepApplicationFiles).catch((error) => logError('application', error));

  restoreVisits();
  root.render(
    <QueryClientProvider client={queryClient}>
      <RouterProvider router={startRouter(routes)} />
    </QueryClientProvider>,
  );
}

/** Every screen needs the database, so this keeps trying. */
async function openLocalDatabase(): Promise<void> {
  try {
    await prepareLocalTables(await openEncryptedDatabase(), localTables);
  } catch (error) {
    logError('local database', error);
    setTimeout(openLocalDatabase, 5000);
  }
}
