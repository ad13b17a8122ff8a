import { WhoCanseeSettings } from '../../Gm_Profile_MCW/Settings/WhoCanseeSettings';
import { Layout } from '../Common/Layout';

/** Who may do something with the member's posts: `Act` is "tag" or, by itself, "see". */
export function SettingsAccessibility({ Act }: { Act: string }) {
  const isTagging = Act === 'tag';
  return (
    <Layout Title={isTagging ? 'Who can tag me' : 'Who sees my posts'}>
      <WhoCanseeSettings Act={isTagging ? 'tag' : 'see'} />
    </Layout>
  );
}
