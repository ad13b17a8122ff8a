import { RegistrationSuccess as RegistrationSuccessBlock } from '../../Gm_Profile_MCW/PreLogin/RegistrationSuccess';
import { tracked } from '../FireBaseEventLog';
import { returnTo } from '../screens';

const confirmed = tracked('click_RegistrationOkButton_event', () => returnTo('PreLogin'));

export const RegistrationSuccess = ({ userID }: { userID: string }) => <RegistrationSuccessBlock UserID={userID} OkEvent={confirmed} />;
