import { SearchGradumResult } from '../../Gm_Networking_MCW/Networking/SearchGradumResult';
import { Layout } from '../Common/Layout';
import { tracked } from '../FireBaseEventLog';
import { openMember } from '../openMember';
import { wayTo } from '../screens';

export const ViewAllSearchGradum = ({ SearchWord }: { SearchWord: string }) => (
  <Layout Title={`Results for "${SearchWord.trim()}"`}>
    <SearchGradumResult SearchDetail={SearchWord} MemberDetailsEvent={tracked('click_memberdetails_event', openMember)} InviteEvent={wayTo('InviteFriends')} />
  </Layout>
);
