import { useEffect } from 'react';
import { Career as CareerBlock } from '../../Gm_Career_MCW/Career';
import { reportScreen } from '../../platform/analytics';
import { Layout } from '../Common/Layout';
import { MenuIcon } from '../Common/MenuIcon';
import { goBack } from '../screens';

const back = () => goBack('Home');

export function Career() {
  useEffect(() => void reportScreen('CareerScreen'), []);
  return (
    <Layout HeaderLeft={<MenuIcon MenuAction="back" BackEvent={back} />} Title="Careers" OnAndroidBack={back}>
      <CareerBlock />
    </Layout>
  );
}
