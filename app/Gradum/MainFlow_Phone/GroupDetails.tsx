import { useEffect } from 'react';
import { Feed_Group } from '../../Gm_Feeds_MCW/Feeds/Feed_Group';
import { type Group, group as groupWith } from '../../Gm_Networking_MCS/groups';
import { GroupDetails as Details } from '../../Gm_Networking_MCW/Networking/GroupDetails';
import { reportScreen } from '../../platform/analytics';
import { useList } from '../../runtime/questions/list';
import { listOf } from '../../runtime/questions/listState';
import { refreshShown } from '../../runtime/questions/refreshShown';
import { Stack } from '../../ui/Stack';
import { StatedList } from '../../ui/StatedList';
import { Layout } from '../Common/Layout';
import { FireBaseEventLog } from '../FireBaseEventLog';
import { openMember } from '../openMember';
import { goBack, openScreen } from '../screens';
import { useChatWith } from '../useChatWith';

interface GroupDetailsProps {
  GroupID: number;
  /** The group as the list before has shown it, until the server's answer is here. */
  AllGroupResponse: Group;
}

const back = () => goBack('Groups');
const openProfile = openMember('click_memberdetail_event');

export function GroupDetails({ GroupID, AllGroupResponse }: GroupDetailsProps) {
  useEffect(() => void reportScreen('GroupDetailsScreen'), []);
  const openChat = useChatWith('click_openmessage_event');
  const answered = useList(groupWith(GroupID));
  const isKnown = AllGroupResponse.GroupID === GroupID;
  const found = isKnown && (answered.is === 'loading' || answered.is === 'failed') ? listOf([AllGroupResponse]) : answered;
  const editGroup = (group: Group) => FireBaseEventLog('click_editgroup_event').then(() => openScreen('CreateGroup', { UpdateGroup: group }));
  return (
    <Layout BackEvent={back} Title={found.is === 'ready' ? found.rows[0]!.GroupName : 'Group'} OnPullToRefresh={refreshShown}>
      <StatedList list={found} empty="This group is no longer here.">
        {([group]) => (
          <Stack>
            <Details group={group!} EditGroupEvent={() => editGroup(group!)} MemberEvent={openProfile} OpenChatMessageEvent={openChat} />
            {group!.IsMember && <Feed_Group GroupID={GroupID} MemberEvent={openProfile} />}
          </Stack>
        )}
      </StatedList>
    </Layout>
  );
}
