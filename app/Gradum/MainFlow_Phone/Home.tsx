import { useState } from 'react';
import { HomeEvent } from '../../Gm_Events_MCW/HomeEvent';
import { HomeGroup } from '../../Gm_Networking_MCW/Networking/HomeGroup';
import { useMember } from '../../Gm_Profile_MCS/member';
import { subscribeToNewsletter } from '../../Gm_Profile_MCS/profile';
import { isSilent, type Prompt, silence } from '../../Gm_Profile_MCS/prompts';
import { HomeMainBlock } from '../../Gm_Profile_MCW/Home/HomeMainBlock';
import { PromptCard } from '../../Gm_Profile_MCW/Home/PromptCard';
import { RegistrationAlert } from '../../Gm_Profile_MCW/PreLogin/RegistrationAlert';
import { useMissingPart } from '../../Gm_Profile_MCW/Profile/useMissingPart';
import { finalAnswer } from '../../runtime/calls/onItsWay';
import { showFeedback } from '../../runtime/screens/feedback';
import { handleError } from '../Common/handleError';
import { TabLayout } from '../Common/TabLayout';
import { exitOnSecondTap } from '../exitOnSecondTap';
import { tracked } from '../FireBaseEventLog';
import { logOut } from '../logOut';
import { openEvent } from '../openEvent';
import { openGroup } from '../openGroup';
import { openScreen, wayTo } from '../screens';
import { useMentoring } from '../useMentoring';

const shortcuts = {
  CareersEvent: tracked('click_careerFromBinocular_event', wayTo('Career')),
  GalleryOnClickEvent: tracked('click_galleryfromBinocular_event', wayTo('Gallery')),
  MessageEvent: tracked('click_chatfromBinocular_event', wayTo('Chat')),
};

export function Home() {
  const UserID = useMember()?.userID ?? 0;
  const openMentoring = useMentoring();
  const missing = useMissingPart();
  const [prompt, setPrompt] = useState<Prompt>();
  const [IsShowRegistrationAlert, ShowRegistrationAlert] = useState(false);

  /** Shows the prompt unless another one is already open. It then gets its turn on a later visit. */
  async function offer(name: Prompt): Promise<void> {
    if (!(await isSilent(name))) setPrompt((shown) => shown ?? name);
  }

  async function closePrompt(): Promise<void> {
    setPrompt(undefined);
    if (prompt) await silence(prompt);
  }

  async function subscribe(): Promise<void> {
    await finalAnswer(subscribeToNewsletter(UserID, true), (unanswered) => {
      handleError(unanswered);
      void closePrompt();
    });
    await closePrompt();
    showFeedback('success', 'Newsletter subscribed successfully');
  }

  return (
    <TabLayout Title="Home" OnAndroidBack={exitOnSecondTap}>
      <HomeMainBlock
        ProfileAlert={() => offer('profile')}
        HomeGroup={
          <HomeGroup GroupOnClick={tracked('click_homegroup_event', openGroup)} GroupViewAllEvent={tracked('click_groupViewAll_event', wayTo('Groups'))} />
        }
        HomeEvent={
          <HomeEvent ViewAllEvents={tracked('click_eventViewAll_event', wayTo('Events'))} EventOnClick2={tracked('click_homeevent_event', openEvent)} />
        }
        NewsLetterAlert={() => offer('newsletter')}
        ProfileNavi={wayTo('ProfileView')}
        NetworkNavi={wayTo('NetworkType', { varActiveTab: 1 })}
        UserBlockedOkLogout={logOut}
        NewsDetailsEvent={tracked('click_homenews_event', (NewsID) => openScreen('NewsView', { NewsID }))}
        ViewAllEvent={tracked('click_newsViewAll_event', wayTo('NewsViewAll'))}
        ShowRegistrationAlertEVent={ShowRegistrationAlert}
      />
      {prompt === 'profile' && missing && (
        <PromptCard
          title="Complete your profile"
          text={missing.request}
          confirm="My profile"
          OnConfirm={async () => {
            await closePrompt();
            await openScreen('ProfileView');
          }}
          OnCancel={closePrompt}
        />
      )}
      {prompt === 'newsletter' && (
        <PromptCard
          title="Get the newsletter"
          text="What's new at your schools, in your inbox."
          confirm="Subscribe"
          OnConfirm={subscribe}
          OnCancel={closePrompt}
        />
      )}
      {IsShowRegistrationAlert && <RegistrationAlert IsFromExplore {...shortcuts} MentorEvent={openMentoring} RegistrationAlertEvent={ShowRegistrationAlert} />}
    </TabLayout>
  );
}
