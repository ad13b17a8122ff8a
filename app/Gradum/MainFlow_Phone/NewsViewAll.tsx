import { useEffect } from 'react';
import { ViewAllNewsList } from '../../Gm_Profile_MCW/Home/ViewAllNewsList';
import { reportScreen } from '../../platform/analytics';
import { Layout } from '../Common/Layout';
import { FireBaseEventLog } from '../FireBaseEventLog';
import { goBack, openScreen } from '../screens';

export function NewsViewAll() {
  useEffect(() => void reportScreen('NewsListScreen'), []);
  const back = () => goBack('Home');

  async function openArticle(NewsID: number): Promise<void> {
    await FireBaseEventLog('click_newsdetail_event');
    await openScreen('NewsView', { NewsID });
  }

  return (
    <Layout BackEvent={back} Title="News">
      <ViewAllNewsList NewsDetailsEvent={openArticle} />
    </Layout>
  );
}
