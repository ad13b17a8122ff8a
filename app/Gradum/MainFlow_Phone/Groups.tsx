import { useEffect } from 'react';
import { Groups as GroupLists } from '../../Gm_Networking_MCW/Networking/Groups';
import { reportScreen } from '../../platform/analytics';
import { refreshShown } from '../../runtime/questions/refreshShown';
import { TabLayout } from '../Common/TabLayout';
import { FireBaseEventLog } from '../FireBaseEventLog';
import { openScreen } from '../screens';

export function Groups({ VarActivetabs }: { VarActivetabs: number }) {
  useEffect(() => void reportScreen('GroupsScreen'), []);
  return (
    <TabLayout ActiveItem={4} Title="Groups" OnPullToRefresh={refreshShown}>
      <GroupLists
        varActiveTab={VarActivetabs}
        onListClickEvent={(group) =>
          FireBaseEventLog('click_grouplistpressed_event').then(() => openScreen('GroupDetails', { GroupID: group.GroupID, AllGroupResponse: group }))
        }
        CreateGroupEvent={() => FireBaseEventLog('click_creategroupbutton_event').then(() => openScreen('CreateGroup'))}
      />
    </TabLayout>
  );
}
