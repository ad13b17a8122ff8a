import { useEffect } from 'react';
import { Career as CareerBlock } from '../../Gm_Career_MCW/Career';
import { reportScreen } from '../../platform/analytics';
import { Layout } from '../Common/Layout';
import { goBack } from '../screens';

const back = () => goBack('Home');

export function Career() {
  useEffect(() => void reportScreen('CareerScreen'), []);
  return (
    <Layout BackEvent={back} Title="Careers">
      <CareerBlock />
    </Layout>
  );
}
