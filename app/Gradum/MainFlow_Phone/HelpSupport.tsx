import { useEffect } from 'react';
import { HelpSupport as HelpSupportBlock } from '../../Gm_Profile_MCW/Settings/HelpSupport';
import { reportScreen } from '../../platform/analytics';
import { showFeedback } from '../../runtime/screens/feedback';
import { Layout } from '../Common/Layout';
import { goBack } from '../screens';

const back = () => goBack('Home');

async function requestSent(): Promise<void> {
  await back();
  showFeedback('success', 'Thank you. We have your message and will answer you soon.');
}

export function HelpSupport() {
  useEffect(() => void reportScreen('Help&SupportScreen'), []);
  return (
    <Layout BackEvent={back} Title="Help and support">
      <HelpSupportBlock sent={requestSent} />
    </Layout>
  );
}
