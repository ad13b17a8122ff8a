import { SearchGradumResult } from '../../Gm_Networking_MCW/Networking/SearchGradumResult';
import { Layout } from '../Common/Layout';
import { MenuIcon } from '../Common/MenuIcon';
import { openMember } from '../openMember';
import { goBack } from '../screens';

const back = () => goBack('Search');

export function ViewAllSearchGradum({ SearchWord }: { SearchWord: string }) {
  return (
    <Layout HeaderLeft={<MenuIcon MenuAction="back" BackEvent={back} />} Title={`Results of "${SearchWord.trim()}"`} OnAndroidBack={back}>
      <SearchGradumResult SearchDetail={SearchWord} MemberDetailsEvent={openMember('click_memberdetails_event')} />
    </Layout>
  );
}
