import { reportedMembers } from '../../Gm_Profile_MCS/privacy';
import { ListedMembers } from './ListedMembers';

export const ReportedUserLIst = () => <ListedMembers members={reportedMembers} empty="You haven't reported anyone." />;
