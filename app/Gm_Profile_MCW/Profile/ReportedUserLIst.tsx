import { reportedMembers } from '../../Gm_Profile_MCS/people';
import { ListedMembers } from './ListedMembers';

export const ReportedUserLIst = () => <ListedMembers members={reportedMembers} empty="You haven't reported anyone." />;
