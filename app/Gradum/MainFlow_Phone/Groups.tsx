import { Groups as GroupLists } from '../../Gm_Networking_MCW/Networking/Groups';
import { TabLayout } from '../Common/TabLayout';
import { tracked } from '../FireBaseEventLog';
import { openGroup } from '../openGroup';
import { wayTo } from '../screens';

export const Groups = ({ VarActivetabs }: { VarActivetabs: number }) => (
  <TabLayout Title="Groups">
    <GroupLists
      varActiveTab={VarActivetabs}
      onListClickEvent={tracked('click_grouplistpressed_event', openGroup)}
      CreateGroupEvent={tracked('click_creategroupbutton_event', wayTo('CreateGroup'))}
    />
  </TabLayout>
);
