import type { Group } from '../Gm_Networking_MCS/groups';
import { openScreen } from './screens';

/** The group's page begins with what the list knows of it. */
export const openGroup = (group: Group) => openScreen('GroupDetails', { GroupID: group.GroupID, AllGroupResponse: group });
