import { ReportedUserListItem } from '../../Gm_Profile_IS/privacy';
import { GET_Reported_User_ByUserID } from '../../Gm_Profile_MCS/people';
import { ListedMembers } from './ListedMembers';

export const ReportedUserLIst = () => (
  <ListedMembers name="reported members" row={ReportedUserListItem} ask={GET_Reported_User_ByUserID} empty="You have reported nobody." />
);
