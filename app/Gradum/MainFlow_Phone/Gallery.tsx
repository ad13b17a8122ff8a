import { useEffect } from 'react';
import { Sports_Gallery } from '../../Gm_Gallery_MCW/Sports_Gallery';
import { reportScreen } from '../../platform/analytics';
import { Layout } from '../Common/Layout';
import { goBack } from '../screens';

const back = () => goBack('Home');

export function Gallery() {
  useEffect(() => void reportScreen('GalleryScreen'), []);
  return (
    <Layout BackEvent={back} Title="Gallery">
      <Sports_Gallery />
    </Layout>
  );
}
