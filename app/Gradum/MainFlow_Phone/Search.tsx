import { useEffect } from 'react';
import { SearchGradum } from '../../Gm_Networking_MCW/Networking/SearchGradum';
import { reportScreen } from '../../platform/analytics';
import { LayoutBlank } from '../Common/LayoutBlank';
import { FireBaseEventLog } from '../FireBaseEventLog';
import { openMember } from '../openMember';
import { goBack, openScreen } from '../screens';

const back = () => goBack('Home');

export function Search() {
  useEffect(() => void reportScreen('SearchGradumScreen'), []);

  async function viewAll(SearchWord: string): Promise<void> {
    await FireBaseEventLog('click_searchViewAll_event');
    await openScreen('ViewAllSearchGradum', { SearchWord });
  }

  return (
    <LayoutBlank BackEvent={back}>
      <SearchGradum BackEvent={back} ViewAllNaviEvent={viewAll} MemberDetailsEvent={openMember('click_MemberClick_event')} />
    </LayoutBlank>
  );
}
