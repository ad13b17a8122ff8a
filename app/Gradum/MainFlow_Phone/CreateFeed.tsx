import { useEffect } from 'react';
import { CreateFeed as Composer } from '../../Gm_Feeds_MCW/Feeds/CreateFeed';
import { reportScreen } from '../../platform/analytics';
import { Layout } from '../Common/Layout';
import { FireBaseEventLog } from '../FireBaseEventLog';
import { goBack, replaceScreen } from '../screens';

const back = () => goBack('Feeds');

export function CreateFeed() {
  useEffect(() => void reportScreen('CreateFeedScreen'), []);

  /** The feed opens at its head, where the new post stands. */
  async function CreatePostSuccessEvent(): Promise<void> {
    await FireBaseEventLog('click_createfeedbutton_event');
    await replaceScreen('Feeds');
  }

  return (
    <Layout BackEvent={back} Title="New post">
      <Composer CreatePostSuccessEvent={CreatePostSuccessEvent} />
    </Layout>
  );
}
