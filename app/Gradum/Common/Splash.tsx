import { useEffect, useRef, useState } from 'react';
import { isBuildOutdated, loadApplication, partsOfApplication } from '../../platform/application';
import { openLink } from '../../platform/browser';
import { call } from '../../runtime/calls/call';
import { serverAddress } from '../../runtime/calls/serverCall';
import { logError } from '../../runtime/log';
import { ActionButton } from '../../ui/buttons/ActionButton';
import { openPushed, type Pushed } from '../pushNotification';
import { RegisterUserDevice } from '../RegisterUserDevice';
import { replaceScreen } from '../screens';
import { GetStoreLink } from '../serverActions';
import { TriggerOfflineDataSync } from '../sync';
import { LayoutBlank } from './LayoutBlank';
import styles from './Splash.module.css';
import { whereToStart } from './whereToStart';

/** No animation for people who prefer reduced motion. */
const animationSeconds = () => (matchMedia('(prefers-reduced-motion: reduce)').matches ? 0 : 6);

/** Shown while the app loads, in front of the drawing in `index.html`. */
export function Splash() {
  const [Percentage, setPercentage] = useState(0);
  const [IsForceUpdate, setIsForceUpdate] = useState(false);
  const opened = useRef<Pushed>(undefined);

  useEffect(() => {
    let isLeft = false;
    for (const SyncUnit of ['PreLogin', 'Masters', 'FAQ', 'AboutUS', 'ContactUS'] as const) TriggerOfflineDataSync(SyncUnit);
    const OnUpgradeProgress = (Completed: number, Total: number) => setPercentage(Math.trunc((Completed / Total) * 100));
    const animation = new Promise((resolve) => setTimeout(resolve, animationSeconds() * 1000 - performance.now()));
    void Promise.all([whereToStart(), isBuildOutdated(serverAddress('/oldest-build')), loadApplication(partsOfApplication, OnUpgradeProgress), animation]).then(
      async ([next, isOutdated]) => {
        if (isLeft) return;
        if (isOutdated) return setIsForceUpdate(true);
        RegisterUserDevice().catch((error) => logError('RegisterDevice', error));
        await replaceScreen(next);
        if (next === 'Home' && opened.current) await openPushed(opened.current);
      },
    );
    return () => {
      isLeft = true;
    };
  }, []);

  async function update(): Promise<void> {
    const { URL } = await call(GetStoreLink);
    await openLink(URL, 'SYSTEM');
  }

  return (
    <LayoutBlank
      IsNotificationOpened={(pushed) => {
        opened.current = pushed;
      }}
    >
      <main id="splash" className={styles.splash}>
        <h1 className="visually-hidden">Gradum</h1>
        {Percentage < 100 && (
          <div className={styles.progress} role="progressbar" aria-label="Loading" aria-valuenow={Percentage}>
            <div style={{ width: `${Percentage}%` }} />
          </div>
        )}
        {IsForceUpdate && (
          <div className={styles.update}>
            <h2>There's a new version of Gradum</h2>
            <p>This version no longer works. Please update to continue.</p>
            <ActionButton onClick={update}>Update</ActionButton>
          </div>
        )}
      </main>
    </LayoutBlank>
  );
}
