import { useEffect } from 'react';
import { NewsDetails } from '../../Gm_Profile_MCW/Home/NewsDetails';
import { reportScreen } from '../../platform/analytics';
import { Layout } from '../Common/Layout';
import { goBack } from '../screens';

export function NewsView({ NewsID }: { NewsID: number }) {
  useEffect(() => void reportScreen('NewsScreen'), []);
  const back = () => goBack('Home');

  return (
    <Layout BackEvent={back} Title="News">
      <NewsDetails NewsID={NewsID} />
    </Layout>
  );
}
