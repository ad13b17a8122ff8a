import { BecomeMentor as ApplicationForm } from '../../Gm_Mentoring_MCW/Mentoring/BecomeMentor';
import { showFeedback } from '../../runtime/screens/feedback';
import { Layout } from '../Common/Layout';
import { RightHeaderIcon } from '../Common/RightHeaderIcon';
import { returnTo } from '../screens';

async function applied(): Promise<void> {
  await returnTo('Home');
  showFeedback('success', "Thank you. We have your application, and you'll hear from us.");
}

export const BecomeMentor = () => (
  <Layout Title="Become a mentor" HeaderRight={<RightHeaderIcon />}>
    <ApplicationForm Event={applied} />
  </Layout>
);
