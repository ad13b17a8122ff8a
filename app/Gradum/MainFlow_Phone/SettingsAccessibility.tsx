import { WhoCanseeSettings } from '../../Gm_Profile_MCW/Settings/WhoCanseeSettings';
import { Layout } from '../Common/Layout';
import { MenuIcon } from '../Common/MenuIcon';
import { returnTo } from '../screens';

const back = () => returnTo('Settings');

/** Who may do something with the member's posts: `Act` is "tag" or, by itself, "see". */
export function SettingsAccessibility({ Act }: { Act: string }) {
  const isTagging = Act === 'tag';
  return (
    <Layout HeaderLeft={<MenuIcon MenuAction="back" BackEvent={back} />} Title={isTagging ? 'Who can tag me' : 'Who sees my posts'} OnAndroidBack={back}>
      <WhoCanseeSettings Act={isTagging ? 'tag' : 'see'} />
    </Layout>
  );
}
