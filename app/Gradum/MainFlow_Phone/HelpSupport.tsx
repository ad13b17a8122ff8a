import { HelpSupport as HelpSupportBlock } from '../../Gm_Profile_MCW/Settings/HelpSupport';
import { showFormMessage } from '../../ui/forms/formMessage';
import { Layout } from '../Common/Layout';

export const HelpSupport = () => (
  <Layout Title="Help and support">
    <HelpSupportBlock sent={() => showFormMessage('success', "Thank you. We've got your message and will answer you soon.")} />
  </Layout>
);
