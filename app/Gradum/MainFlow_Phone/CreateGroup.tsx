import type { Group } from '../../Gm_Networking_MCS/groups';
import { CreateGroup as GroupForm } from '../../Gm_Networking_MCW/Networking/CreateGroup';
import { Layout } from '../Common/Layout';
import { tracked } from '../FireBaseEventLog';
import { leave, returnTo } from '../screens';

/** The analytics hear the same of a group that was created, changed or deleted. */
const done = 'click_buttoncreategroup_event';

/** Edits the group that it is given; without one, it founds a new one. */
export const CreateGroup = ({ UpdateGroup }: { UpdateGroup: Group }) => (
  <Layout Title={UpdateGroup.GroupID ? 'Edit group' : 'New group'}>
    <GroupForm
      group={UpdateGroup}
      CreateGroup_Success={tracked(done, () => leave('CreateGroup'))}
      DeleteGroup_Success={tracked(done, () => returnTo('Groups'))}
    />
  </Layout>
);
