import { LogOut, MessageSquareHeart, Star } from 'lucide-react';
import { useState } from 'react';
import { useMember } from '../../Gm_Profile_MCS/member';
import { FeedBack } from '../../Gm_Profile_MCW/Profile/FeedBack';
import { OwnPortrait } from '../../Gm_Profile_MCW/Profile/OwnPortrait';
import { PromptInAppReview } from '../../InAPPReviewPlugin/PromptInAppReview';
import { isAndroid, isIos } from '../../platform/device';
import { call } from '../../runtime/calls/call';
import { showFeedback } from '../../runtime/screens/feedback';
import { hideSideMenu } from '../../runtime/screens/sideMenu';
import { logOut } from '../logOut';
import { GETAppIDs } from '../serverActions';
import { AppVersion } from './AppVersion';
import { LogOutDialog } from './LogOutDialog';
import styles from './Menu.module.css';
import { guestLinks, type MenuLink, memberLinks } from './menuLinks';
import { SidePanel } from './SidePanel';

/** The side menu, and the pop-ups that can be opened from it. */
export function Menu() {
  const [isAppFeedBack, ShowAppFeedBack] = useState(false);
  const [IsShowLogout, ShowLogout] = useState(false);
  const member = useMember();
  const IsPreLogin = !member?.userID || member.isLogout;

  async function rateUs(): Promise<void> {
    if (!isAndroid() && !isIos()) return showFeedback('info', "You can rate Gradum in your phone's app store.");
    const { AndroidAPPID, iOSAppID } = await call(GETAppIDs);
    void PromptInAppReview(AndroidAPPID, iOSAppID);
  }

  function confirmed(): Promise<void> {
    ShowLogout(false);
    return logOut();
  }

  const [own, discover, help] = memberLinks;
  const feedback = { label: 'Feedback', Icon: MessageSquareHeart, open: () => ShowAppFeedBack(true) };
  const links: MenuLink[][] = IsPreLogin ? guestLinks : [own, discover, [...help, feedback, { label: 'Rate us', Icon: Star, open: rateUs, isOverMenu: true }]];

  return (
    <>
      <SidePanel>
        {IsPreLogin ? (
          <p className={styles.member}>
            <strong>Gradum</strong>
          </p>
        ) : (
          <div className={styles.member}>
            <OwnPortrait size={56} />
            <p>
              <strong>{`${member.fname} ${member.lname}`}</strong>
              {member.schoolname}
            </p>
          </div>
        )}
        {links.map((group) => (
          <ul key={group[0]!.label}>
            {group.map((link) => (
              <Entry key={link.label} {...link} open={link.isOverMenu ? link.open : closingFirst(link.open)} />
            ))}
          </ul>
        ))}
        <div className={styles.foot}>
          {!IsPreLogin && (
            <button type="button" className={styles.entry} onClick={closingFirst(() => ShowLogout(true))}>
              <LogOut aria-hidden="true" />
              Log out
            </button>
          )}
          <AppVersion />
        </div>
      </SidePanel>
      {isAppFeedBack && <FeedBack ClosePopUp={() => ShowAppFeedBack(false)} successEvent={() => ShowAppFeedBack(false)} />}
      {IsShowLogout && <LogOutDialog onConfirm={confirmed} onClose={() => ShowLogout(false)} />}
    </>
  );
}

function closingFirst(open: () => void): () => void {
  return () => {
    hideSideMenu();
    open();
  };
}

function Entry({ label, Icon, open, Aside }: MenuLink) {
  return (
    <li>
      <button type="button" className={styles.entry} onClick={open}>
        <Icon aria-hidden="true" />
        {label}
        {Aside && <Aside />}
      </button>
    </li>
  );
}
