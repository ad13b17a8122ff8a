import { useEffect } from 'react';
import { Sports_Gallery } from '../../Gm_Gallery_MCW/Sports_Gallery';
import { reportScreen } from '../../platform/analytics';
import { Layout } from '../Common/Layout';
import { MenuIcon } from '../Common/MenuIcon';
import { goBack } from '../screens';

const back = () => goBack('Home');

export function Gallery() {
  useEffect(() => void reportScreen('GalleryScreen'), []);
  return (
    <Layout HeaderLeft={<MenuIcon MenuAction="back" BackEvent={back} />} Title="Gallery" OnAndroidBack={back}>
      <Sports_Gallery />
    </Layout>
  );
}
