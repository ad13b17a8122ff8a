import { RegistrationAlert } from '../../Gm_Profile_MCW/PreLogin/RegistrationAlert';
import { wayTo } from '../screens';

interface GuestAlertProps {
  login?(): Promise<void>;
  signUp?(): Promise<void>;
  onClose(): void;
}

/** Invites a guest to log in or sign up. It closes first, so that it is gone when they come back to the screen. */
export function GuestAlert({ login = wayTo('Login'), signUp = wayTo('Registration'), onClose }: GuestAlertProps) {
  const leaveFor = (open: () => Promise<void>) => () => {
    onClose();
    return open();
  };
  return <RegistrationAlert LoginNaviEvent={leaveFor(login)} SignUpEvent={leaveFor(signUp)} ShowBottomBarEvent={onClose} />;
}
