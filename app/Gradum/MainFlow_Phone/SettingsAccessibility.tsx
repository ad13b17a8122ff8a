import { WhoCanseeSettings } from '../../Gm_Profile_MCW/Settings/WhoCanseeSettings';
import { Layout } from '../Common/Layout';

/** Who may see the member's posts or, if `Act` is "tag", tag the member in theirs. */
export function SettingsAccessibility({ Act }: { Act: string }) {
  const isTagging = Act === 'tag';
  return (
    <Layout Title={isTagging ? 'Who can tag me' : 'Who sees my posts'}>
      <WhoCanseeSettings Act={isTagging ? 'tag' : 'see'} />
    </Layout>
  );
}
