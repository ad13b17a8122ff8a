import { useEffect } from 'react';
import { ContactUs as ContactUsBlock } from '../../Gm_Profile_MCW/Settings/ContactUs';
import { reportScreen } from '../../platform/analytics';
import { openLink } from '../../platform/browser';
import { refreshShown } from '../../runtime/questions/refreshShown';
import { Layout } from '../Common/Layout';
import { goBack, returnTo } from '../screens';
import { TriggerOfflineDataSync } from '../sync';

/** `FromScreen` is "PRELOGIN" for guests, who go back to their first page. */
export function ContactUs({ FromScreen }: { FromScreen: string }) {
  useEffect(() => {
    void reportScreen('ContactUsScreen');
    TriggerOfflineDataSync('ContactUS');
  }, []);
  const back = () => (FromScreen === 'PRELOGIN' ? returnTo('PreLogin') : goBack('PreLogin'));

  return (
    <Layout BackEvent={back} Title="Contact us" OnPullToRefresh={refreshShown}>
      <ContactUsBlock call_Mail={(text, isMail) => void openLink(`${isMail ? 'mailto' : 'tel'}:${text}`)} />
    </Layout>
  );
}
