import { useEffect, useState } from 'react';
import { HomeEvent } from '../../Gm_Events_MCW/HomeEvent';
import { HomeGroup } from '../../Gm_Networking_MCW/Networking/HomeGroup';
import { LogoutLocal } from '../../Gm_Profile_MCS/account';
import { useMember } from '../../Gm_Profile_MCS/member';
import { NewsletterSubscribe } from '../../Gm_Profile_MCS/profile';
import { HomeMainBlock } from '../../Gm_Profile_MCW/Home/HomeMainBlock';
import { Prompt } from '../../Gm_Profile_MCW/Home/Prompt';
import { RegistrationAlert } from '../../Gm_Profile_MCW/PreLogin/RegistrationAlert';
import { reportScreen } from '../../platform/analytics';
import { refreshShown } from '../../runtime/questions/refreshShown';
import type { SyncUnit } from '../../runtime/questions/syncUnits';
import { showFeedback } from '../../runtime/screens/feedback';
import { TabLayout } from '../Common/TabLayout';
import { exitOnSecondTap } from '../exitOnSecondTap';
import { FireBaseEventLog } from '../FireBaseEventLog';
import { openEvent } from '../openEvent';
import { openScreen, replaceScreen, wayTo } from '../screens';
import { TriggerOfflineDataSync } from '../sync';
import { useMentoring } from '../useMentoring';

const SyncUnits: SyncUnit[] = ['News', 'HomeGroup', 'HomeEvent', 'Profile'];

/** The prompts that members have answered since the app started: those do not come back with every visit. */
const answered = new Set<string>();

const openProfile = () => openScreen('ProfileView');

const shortcut = (open: ReturnType<typeof wayTo>, EventName: string) => () => FireBaseEventLog(EventName).then(open);
const shortcuts = {
  CareersEvent: shortcut(wayTo('Career'), 'click_careerFromBinocular_event'),
  GalleryOnClickEvent: shortcut(wayTo('Gallery'), 'click_galleryfromBinocular_event'),
  MessageEvent: shortcut(wayTo('Chat'), 'click_chatfromBinocular_event'),
};

export function Home() {
  const UserID = useMember()?.userID ?? 0;
  const openMentoring = useMentoring();
  const [prompt, setPrompt] = useState<'profile' | 'newsletter'>();
  const [IsShowRegistrationAlert, ShowRegistrationAlert] = useState(false);

  useEffect(() => {
    void reportScreen('HomeScreen');
    for (const SyncUnit of SyncUnits) TriggerOfflineDataSync(SyncUnit);
  }, []);

  /** One at a time: the other has its turn at a later visit. */
  function offer(name: typeof prompt): void {
    if (!answered.has(`${UserID} ${name}`)) setPrompt((shown) => shown ?? name);
  }

  function closePrompt(): void {
    answered.add(`${UserID} ${prompt}`);
    setPrompt(undefined);
  }

  async function subscribe(): Promise<void> {
    await NewsletterSubscribe({ UserID, IsSubscribed: true });
    showFeedback('success', 'Newsletter subscribed successfully');
    closePrompt();
  }

  return (
    <TabLayout ActiveItem={1} Title="Home" OnPullToRefresh={refreshShown} OnAndroidBack={exitOnSecondTap}>
      <HomeMainBlock
        ProfileAlert={() => offer('profile')}
        HomeGroup={
          <HomeGroup
            GroupOnClick={(group) =>
              FireBaseEventLog('click_homegroup_event').then(() => openScreen('GroupDetails', { GroupID: group.GroupID, AllGroupResponse: group }))
            }
            GroupViewAllEvent={() => FireBaseEventLog('click_groupViewAll_event').then(() => openScreen('Groups'))}
          />
        }
        HomeEvent={
          <HomeEvent
            ViewAllEvents={() => FireBaseEventLog('click_eventViewAll_event').then(() => openScreen('Events'))}
            EventOnClick2={(event) => openEvent(event, 'click_homeevent_event')}
          />
        }
        NewsLetterAlert={() => offer('newsletter')}
        ProfileNavi={openProfile}
        NetworkNavi={wayTo('NetworkType', { varActiveTab: 1 })}
        UserBlockedOkLogout={() => LogoutLocal().then(() => replaceScreen('Login'))}
        NewsDetailsEvent={(NewsID) => FireBaseEventLog('click_homenews_event').then(() => openScreen('NewsView', { NewsID }))}
        ViewAllEvent={() => FireBaseEventLog('click_newsViewAll_event').then(() => openScreen('NewsViewAll'))}
        ShowRegistrationAlertEVent={ShowRegistrationAlert}
      />
      {prompt === 'profile' && (
        <Prompt
          title="Complete your profile"
          text="School friends find you more easily when they see where you are and what you do."
          confirm="Complete it"
          OnConfirm={() => {
            closePrompt();
            return openProfile();
          }}
          OnCancel={closePrompt}
        />
      )}
      {prompt === 'newsletter' && (
        <Prompt
          title="Get the newsletter"
          text="What is new at your schools, in your inbox."
          confirm="Subscribe"
          OnConfirm={subscribe}
          OnCancel={closePrompt}
        />
      )}
      {IsShowRegistrationAlert && <RegistrationAlert IsFromExplore {...shortcuts} MentorEvent={openMentoring} RegistrationAlertEvent={ShowRegistrationAlert} />}
    </TabLayout>
  );
}
