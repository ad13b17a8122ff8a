import { Fingerprint } from 'lucide-react';
import { useEffect, useState } from 'react';
import { useMember } from '../../Gm_Profile_MCS/member';
import { confirmOwner } from '../../platform/biometrics';
import { ActionButton } from '../../ui/buttons/ActionButton';
import { Checkbox } from '../../ui/forms/Checkbox';
import { TextField } from '../../ui/forms/Field';
import { Form } from '../../ui/forms/Form';
import { useEndOnLeave } from '../../ui/forms/useEndOnLeave';
import { useForm } from '../../ui/forms/useForm';
import { PasswordField } from '../Utility/PasswordField';
import type { AccountElsewhere } from './accountElsewhere';
import styles from './LoginCredentials.module.css';
import { biometricSecret, claimAccount, signInWithPassword, signInWithSecret } from './signIn';

/** After a first login, the member must choose a new password. The form for that also needs the old one. */
export type LoginSubmit = (IsFirstLogin: boolean, Password: string, UserName: string) => void | Promise<void>;

interface LoginCredentialsProps {
  account?: AccountElsewhere;
  ForgotPassEvent(): void | Promise<void>;
  LoginSubmit: LoginSubmit;
}

export function LoginCredentials({ account, ForgotPassEvent, LoginSubmit }: LoginCredentialsProps) {
  const stored = useMember();
  const remembered = stored?.isRememberMe ? stored.username : '';
  const [secret, setSecret] = useState<string>();
  const untilLeft = useEndOnLeave();
  const form = useForm({
    values: { userName: account?.username || remembered, password: '', isRememberMe: remembered !== '' },
    check: ({ userName, password }) => ({
      userName: userName.trim() ? '' : 'Enter your e-mail address.',
      password: password ? '' : 'Enter your password.',
    }),
    isMarkedAsOne: true,
    async send({ userName, password, isRememberMe }, { signal }) {
      const outcome = await signInWithPassword(userName.trim(), password, isRememberMe, signal);
      if (account) await claimAccount(account.Account, userName.trim(), password);
      return outcome;
    },
    sent: ({ IsChangePassword }, { userName, password }) => LoginSubmit(IsChangePassword, password, userName.trim()),
  });

  useEffect(() => void biometricSecret().then(setSecret), []);

  async function submitOwner(secret: string): Promise<void> {
    if (!(await confirmOwner('Log in to Gradum'))) return;
    try {
      const { IsChangePassword } = await signInWithSecret(remembered, secret, untilLeft());
      await LoginSubmit(IsChangePassword, '', remembered);
    } finally {
      setSecret(await biometricSecret());
    }
  }

  return (
    <>
      <Form form={form} submit="Log in">
        <TextField label="E-mail address" type="email" autoComplete="username" isTypedOnly {...form.field('userName')} />
        <PasswordField label="Password" autoComplete="current-password" {...form.field('password')} />
        <div className={styles.choices}>
          <Checkbox {...form.tick('isRememberMe')}>Remember me</Checkbox>
          <button type="button" className={styles.forgotten} onClick={ForgotPassEvent}>
            Forgot password?
          </button>
        </div>
      </Form>
      {remembered && secret && (
        <ActionButton look="outline" onClick={() => submitOwner(secret)}>
          <Fingerprint className={styles.finger} size={20} aria-hidden="true" />
          Log in with fingerprint or face
        </ActionButton>
      )}
    </>
  );
}
