import { ContactUs as ContactUsBlock } from '../../Gm_Profile_MCW/Settings/ContactUs';
import { openLink } from '../../platform/browser';
import { Layout } from '../Common/Layout';
import { returnTo } from '../screens';

const backToLanding = () => returnTo('PreLogin');

/** `FromScreen` is "PRELOGIN" for guests, whose way back is the guests' start page. */
export const ContactUs = ({ FromScreen }: { FromScreen: string }) => (
  <Layout Title="Contact us" BackEvent={FromScreen === 'PRELOGIN' ? backToLanding : undefined}>
    <ContactUsBlock call_Mail={(text, isMail) => openLink(`${isMail ? 'mailto' : 'tel'}:${text}`)} />
  </Layout>
);
