import { useEffect } from 'react';
import { BecomeMentor as ApplicationForm } from '../../Gm_Mentoring_MCW/Mentoring/BecomeMentor';
import { reportScreen } from '../../platform/analytics';
import { showFeedback } from '../../runtime/screens/feedback';
import { Layout } from '../Common/Layout';
import { goBack, returnTo } from '../screens';

const back = () => goBack('MentorshipLanding');

async function applied(): Promise<void> {
  await returnTo('Home');
  showFeedback('success', 'Thank you. We have your application, and you will hear from us.');
}

export function BecomeMentor() {
  useEffect(() => void reportScreen('MentorRegistrationScreen'), []);
  return (
    <Layout BackEvent={back} Title="Become a mentor">
      <ApplicationForm Event={applied} />
    </Layout>
  );
}
