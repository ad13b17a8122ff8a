import { useEffect } from 'react';
import { FAQ as FAQBlock } from '../../Gm_Profile_MCW/Settings/FAQ';
import { reportScreen } from '../../platform/analytics';
import { refreshShown } from '../../runtime/questions/refreshShown';
import { Layout } from '../Common/Layout';
import { goBack } from '../screens';
import { TriggerOfflineDataSync } from '../sync';

const back = () => goBack('PreLogin');

export function FAQ() {
  useEffect(() => {
    void reportScreen('FAQScreen');
    TriggerOfflineDataSync('FAQ');
  }, []);
  return (
    <Layout BackEvent={back} Title="Questions and answers" OnPullToRefresh={refreshShown}>
      <FAQBlock />
    </Layout>
  );
}
