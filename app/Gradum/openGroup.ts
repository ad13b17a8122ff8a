import type { Group } from '../Gm_Networking_MCS/groups';
import { openScreen } from './screens';

/** The group's page first shows what the list already knows. */
export const openGroup = (group: Group) => openScreen('GroupDetails', { GroupID: group.GroupID, AllGroupResponse: group });
