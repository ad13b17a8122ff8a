import type { Group } from '../../Gm_Networking_MCS/groups';
import { CreateGroup as GroupForm } from '../../Gm_Networking_MCW/Networking/CreateGroup';
import { Layout } from '../Common/Layout';
import { tracked } from '../FireBaseEventLog';
import { returnAfresh } from '../screens';

/** Creating, changing and deleting a group are all logged under this name, and lead to the list of all groups. */
const showGroups = tracked('click_buttoncreategroup_event', () => returnAfresh('Groups', { VarActivetabs: 0 }));

/** Edits the given group or, without one, creates a new one. */
export const CreateGroup = ({ UpdateGroup }: { UpdateGroup: Group }) => (
  <Layout Title={UpdateGroup.GroupID ? 'Edit group' : 'New group'}>
    <GroupForm group={UpdateGroup} CreateGroup_Success={showGroups} />
  </Layout>
);
