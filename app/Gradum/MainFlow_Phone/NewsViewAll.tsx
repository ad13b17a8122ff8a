import { ViewAllNewsList } from '../../Gm_Profile_MCW/Home/ViewAllNewsList';
import { Layout } from '../Common/Layout';
import { tracked } from '../FireBaseEventLog';
import { openScreen } from '../screens';

export const NewsViewAll = () => (
  <Layout Title="News">
    <ViewAllNewsList NewsDetailsEvent={tracked('click_newsdetail_event', (NewsID) => openScreen('NewsView', { NewsID }))} />
  </Layout>
);
