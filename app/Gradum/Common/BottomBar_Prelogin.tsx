import { ActionButton } from '../../ui/buttons/ActionButton';
import { useShowbtmbar } from './BottomBar';
import styles from './BottomBar.module.css';

interface BottomBar_PreloginProps {
  LoginEvent(): void | Promise<void>;
  SignUPEvent(): void | Promise<void>;
}

export function BottomBar_Prelogin({ LoginEvent, SignUPEvent }: BottomBar_PreloginProps) {
  return (
    useShowbtmbar() && (
      <div data-foot className={`${styles.bar} ${styles.guests}`}>
        <ActionButton look="outline" onClick={LoginEvent}>
          Log in
        </ActionButton>
        <ActionButton onClick={SignUPEvent}>Sign up</ActionButton>
      </div>
    )
  );
}
