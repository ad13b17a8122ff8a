import { SearchGradum } from '../../Gm_Networking_MCW/Networking/SearchGradum';
import { LayoutBlank } from '../Common/LayoutBlank';
import { tracked } from '../FireBaseEventLog';
import { openMember } from '../openMember';
import { leave, openScreen, wayTo } from '../screens';

export const Search = () => (
  <LayoutBlank>
    <SearchGradum
      BackEvent={() => leave('Search')}
      ViewAllNaviEvent={tracked('click_searchViewAll_event', (SearchWord) => openScreen('ViewAllSearchGradum', { SearchWord }))}
      MemberDetailsEvent={tracked('click_MemberClick_event', openMember)}
      InviteEvent={wayTo('InviteFriends')}
      CountryEvent={wayTo('ProfileEdit', { In1: '1' })}
    />
  </LayoutBlank>
);
