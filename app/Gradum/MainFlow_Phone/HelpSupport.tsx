import { HelpSupport as HelpSupportBlock } from '../../Gm_Profile_MCW/Settings/HelpSupport';
import { showFeedback } from '../../runtime/screens/feedback';
import { Layout } from '../Common/Layout';
import { leave } from '../screens';

async function requestSent(): Promise<void> {
  await leave('HelpSupport');
  showFeedback('success', "Thank you. We've got your message and will answer you soon.");
}

export const HelpSupport = () => (
  <Layout Title="Help and support">
    <HelpSupportBlock sent={requestSent} />
  </Layout>
);
