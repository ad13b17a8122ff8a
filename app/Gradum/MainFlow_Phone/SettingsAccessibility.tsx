import { WhoCanseeSettings } from '../../Gm_Profile_MCW/Settings/WhoCanseeSettings';
import { Layout } from '../Common/Layout';

/** The setting for who can see the member's posts or, if `Act` is "tag", who can tag the member in a post. */
export function SettingsAccessibility({ Act }: { Act: string }) {
  const isTagging = Act === 'tag';
  return (
    <Layout Title={isTagging ? 'Who can tag me' : 'Who sees my posts'}>
      <WhoCanseeSettings Act={isTagging ? 'tag' : 'see'} />
    </Layout>
  );
}
