import { useEffect } from 'react';
import type { Group } from '../../Gm_Networking_MCS/groups';
import { CreateGroup as GroupForm } from '../../Gm_Networking_MCW/Networking/CreateGroup';
import { reportScreen } from '../../platform/analytics';
import { Layout } from '../Common/Layout';
import { FireBaseEventLog } from '../FireBaseEventLog';
import { goBack, returnTo } from '../screens';

const back = () => goBack('Groups');

/** Edits the group that it is given; without one, it founds a new one. */
export function CreateGroup({ UpdateGroup }: { UpdateGroup: Group }) {
  useEffect(() => void reportScreen('CreateGroupScreen'), []);
  return (
    <Layout BackEvent={back} Title={UpdateGroup.GroupID ? 'Edit group' : 'New group'}>
      <GroupForm
        group={UpdateGroup}
        CreateGroup_Success={() => FireBaseEventLog('click_buttoncreategroup_event').then(back)}
        DeleteGroup_Success={() => returnTo('Groups')}
      />
    </Layout>
  );
}
