import { Feed_Group } from '../../Gm_Feeds_MCW/Feeds/Feed_Group';
import { AllGroupListItem } from '../../Gm_Networking_IS/groups';
import { type Group, group as groupWith } from '../../Gm_Networking_MCS/groups';
import { GroupDetails as Details, GroupToCome } from '../../Gm_Networking_MCW/Networking/GroupDetails';
import { useList } from '../../runtime/questions/list';
import { listOf } from '../../runtime/questions/listState';
import { useChangesUnderWay, withChanges } from '../../runtime/questions/rowChanges';
import { beginningOf } from '../../runtime/texts/format';
import { StatedList } from '../../ui/lists/StatedList';
import { Layout } from '../Common/Layout';
import { tracked } from '../FireBaseEventLog';
import { openChatWith } from '../openChatWith';
import { openMember } from '../openMember';
import { openScreen } from '../screens';

interface GroupDetailsProps {
  GroupID: number;
  /** The group as the previous list showed it, until the server has answered. */
  AllGroupResponse: Group;
}

const openProfile = tracked('click_membercard_event', openMember);
const openAuthor = tracked('click_memberdetail_event', openMember);
const editGroup = tracked('click_editgroup_event', (UpdateGroup: Group) => openScreen('CreateGroup', { UpdateGroup }));

/** Shortens names that are too long for the header. */
const titleOf = ({ GroupName }: Group) => (GroupName.length > 16 ? `${beginningOf(GroupName, 15)}...` : GroupName);

export function GroupDetails({ GroupID, AllGroupResponse }: GroupDetailsProps) {
  const answered = useList(groupWith(GroupID));
  const isKnown = AllGroupResponse.GroupID === GroupID;
  const known = withChanges([AllGroupResponse], AllGroupListItem, useChangesUnderWay());
  const found = isKnown && (answered.is === 'loading' || answered.is === 'failed') ? listOf(known) : answered;
  return (
    <Layout Title={found.is === 'ready' ? titleOf(found.rows[0]!) : 'Group'}>
      <StatedList list={found} empty="This group is no longer available." skeleton={<GroupToCome />}>
        {([group]) => (
          <Details group={group!} EditGroupEvent={() => editGroup(group!)} MemberEvent={openProfile} OpenChatMessageEvent={openChatWith}>
            {group!.IsMember && <Feed_Group GroupID={GroupID} MemberEvent={openAuthor} />}
          </Details>
        )}
      </StatedList>
    </Layout>
  );
}
