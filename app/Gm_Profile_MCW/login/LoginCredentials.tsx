import { Fingerprint } from 'lucide-react';
import { useEffect, useState } from 'react';
import { LocalLoginDetails } from '../../Gm_Profile_MCS/localTables';
import { confirmOwner } from '../../platform/biometrics';
import { useLocalRows } from '../../runtime/queries';
import { ActionButton } from '../../ui/ActionButton';
import { TextField } from '../../ui/Field';
import { Form } from '../../ui/Form';
import { Checkbox } from '../Utility/Checkbox';
import { PasswordField } from '../Utility/PasswordField';
import styles from './LoginCredentials.module.css';
import { biometricSecret, signInWithPassword, signInWithSecret } from './signIn';

/** At a first login the member must choose a new password next, for which the typed one is needed. */
export type LoginSubmit = (SuccessFlag: boolean, Msg: string, IsFirstLogin: boolean, Password: string, UserName: string) => void | Promise<void>;

interface LoginCredentialsProps {
  /** A field was touched, so a message about the last try is out of date. */
  AlertCloseEvent(): void;
  ForgotPassEvent(): void | Promise<void>;
  LoginSubmit: LoginSubmit;
}

interface Faults {
  userName?: string;
  password?: string;
}

export function LoginCredentials({ AlertCloseEvent, ForgotPassEvent, LoginSubmit }: LoginCredentialsProps) {
  const stored = useLocalRows(LocalLoginDetails, { max: 1 })?.[0];
  const remembered = stored?.isRememberMe ? stored.username : '';
  const [typedName, setTypedName] = useState<string>();
  const [chosenRememberMe, setChosenRememberMe] = useState<boolean>();
  const [password, setPassword] = useState('');
  const [faults, setFaults] = useState<Faults>({});
  const [secret, setSecret] = useState<string>();
  const userName = (typedName ?? remembered).trim();
  const isRememberMe = chosenRememberMe ?? remembered !== '';

  useEffect(() => void biometricSecret().then(setSecret), []);

  function touched(faultsLeft: Faults = {}): void {
    setFaults(faultsLeft);
    AlertCloseEvent();
  }

  async function submit(): Promise<void> {
    AlertCloseEvent();
    if (!userName || !password) return setFaults({ userName: userName ? '' : 'Type your e-mail address.', password: password ? '' : 'Type your password.' });
    const { SuccessFlag, Message, IsChangePassword } = await signInWithPassword(userName, password, isRememberMe);
    await LoginSubmit(SuccessFlag, Message, IsChangePassword, password, userName);
  }

  async function submitOwner(secret: string): Promise<void> {
    if (!(await confirmOwner('Log in to Gradum'))) return;
    const { SuccessFlag, Message, IsChangePassword } = await signInWithSecret(remembered, secret);
    if (!SuccessFlag) setSecret(undefined);
    await LoginSubmit(SuccessFlag, Message, IsChangePassword, '', remembered);
  }

  return (
    <>
      <Form submit="Log in" onSubmit={submit}>
        <TextField
          label="E-mail address"
          type="email"
          autoComplete="username"
          isTypedOnly
          value={typedName ?? remembered}
          error={faults.userName}
          onFocus={() => touched({ password: faults.password })}
          onChange={(value) => {
            setTypedName(value);
            touched();
          }}
        />
        <PasswordField
          label="Password"
          autoComplete="current-password"
          value={password}
          error={faults.password}
          onFocus={() => touched()}
          onChange={(value) => {
            setPassword(value);
            touched();
          }}
        />
        <div className={styles.choices}>
          <Checkbox isChecked={isRememberMe} onChange={setChosenRememberMe}>
            Remember me
          </Checkbox>
          <button type="button" className={styles.forgotten} onClick={ForgotPassEvent}>
            Forgot password?
          </button>
        </div>
      </Form>
      {remembered && secret && (
        <ActionButton look="outline" onClick={() => submitOwner(secret)}>
          <Fingerprint className={styles.finger} size={20} aria-hidden="true" />
          Log in with finger or face
        </ActionButton>
      )}
    </>
  );
}
