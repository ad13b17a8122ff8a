import { LogOut, MessageSquareHeart, Star } from 'lucide-react';
import { useState } from 'react';
import { LogoutLocal } from '../../Gm_Profile_MCS/account';
import { call } from '../../Gm_Profile_MCS/call';
import { useMember } from '../../Gm_Profile_MCS/member';
import { FeedBack } from '../../Gm_Profile_MCW/Profile/FeedBack';
import { PromptInAppReview } from '../../InAPPReviewPlugin/PromptInAppReview';
import { isAndroid, isIos } from '../../platform/device';
import { showFeedback } from '../../runtime/screens/feedback';
import { hideSideMenu } from '../../runtime/screens/sideMenu';
import { ActionButton } from '../../ui/ActionButton';
import { BottomSheet } from '../../ui/BottomSheet';
import { Portrait } from '../../ui/Picture';
import { replaceScreen } from '../screens';
import { GETAppIDs } from '../serverActions';
import { AppVersion } from './AppVersion';
import styles from './Menu.module.css';
import { guestLinks, type MenuLink, memberLinks } from './menuLinks';
import { SidePanel } from './SidePanel';

/** The side menu, with the pop-ups that it opens. */
export function Menu() {
  const [isAppFeedBack, ShowAppFeedBack] = useState(false);
  const [IsShowLogout, ShowLogout] = useState(false);
  const member = useMember();
  const IsPreLogin = !member?.userID || member.isLogout;

  async function rateUs(): Promise<void> {
    if (!isAndroid() && !isIos()) return showFeedback('info', 'You can rate Gradum in the app store of your phone.');
    const { AndroidAPPID, iOSAppID } = await call(GETAppIDs);
    void PromptInAppReview(AndroidAPPID, iOSAppID);
  }

  async function logOut(): Promise<void> {
    ShowLogout(false);
    await LogoutLocal();
    await replaceScreen('Login');
  }

  return (
    <>
      <SidePanel>
        {IsPreLogin ? (
          <p className={styles.member}>
            <strong>Gradum</strong>
          </p>
        ) : (
          <div className={styles.member}>
            <Portrait picture={member.profilepic} name={`${member.fname} ${member.lname}`} size={56} />
            <p>
              <strong>{`${member.fname} ${member.lname}`}</strong>
              {member.schoolname}
            </p>
          </div>
        )}
        <ul>
          {(IsPreLogin ? guestLinks : memberLinks).map((link) => (
            <Entry key={link.label} {...link} open={closingFirst(link.open)} />
          ))}
          {!IsPreLogin && (
            <>
              <Entry label="Feedback" Icon={MessageSquareHeart} open={closingFirst(() => ShowAppFeedBack(true))} />
              <Entry label="Rate us" Icon={Star} open={rateUs} />
              <Entry label="Log out" Icon={LogOut} open={closingFirst(() => ShowLogout(true))} />
            </>
          )}
        </ul>
        <AppVersion />
      </SidePanel>
      {isAppFeedBack && <FeedBack ClosePopUp={() => ShowAppFeedBack(false)} successEvent={() => ShowAppFeedBack(false)} />}
      {IsShowLogout && (
        <BottomSheet title="Log out?" onClose={() => ShowLogout(false)}>
          <p>Your data leaves this phone. You can log in again at any time.</p>
          <div className={styles.answers}>
            <ActionButton onClick={logOut}>Log out</ActionButton>
            <ActionButton look="outline" onClick={() => ShowLogout(false)}>
              Cancel
            </ActionButton>
          </div>
        </BottomSheet>
      )}
    </>
  );
}

function closingFirst(open: () => void): () => void {
  return () => {
    hideSideMenu();
    open();
  };
}

function Entry({ label, Icon, open }: MenuLink) {
  return (
    <li>
      <button type="button" className={styles.entry} onClick={open}>
        <Icon aria-hidden="true" />
        {label}
      </button>
    </li>
  );
}
