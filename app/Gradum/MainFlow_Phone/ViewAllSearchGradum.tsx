import { SearchGradumResult } from '../../Gm_Networking_MCW/Networking/SearchGradumResult';
import { Layout } from '../Common/Layout';
import { openMember } from '../openMember';
import { returnTo } from '../screens';

const back = () => returnTo('Home');

export function ViewAllSearchGradum({ SearchWord }: { SearchWord: string }) {
  return (
    <Layout BackEvent={back} Title={`Results of "${SearchWord.trim()}"`}>
      <SearchGradumResult SearchDetail={SearchWord} MemberDetailsEvent={openMember('click_memberdetails_event')} />
    </Layout>
  );
}
