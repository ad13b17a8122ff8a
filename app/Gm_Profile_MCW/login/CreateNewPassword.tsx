import { ChangePwd } from '../../Gm_Profile_MCS/account';
import { logError } from '../../runtime/log';
import { Form } from '../../ui/forms/Form';
import { useForm } from '../../ui/forms/useForm';
import { PasswordField } from '../Utility/PasswordField';
import { newPasswordFaults, shortestPassword } from './newPassword';
import { claimAccount, isRemembered, signInWithPassword } from './signIn';

interface CreateNewPasswordProps {
  username: string;
  /** The present password; none after a one-time password. */
  Password: string;
  isFirstLogin: boolean;
  /** One elsewhere that is to sign the member in from now on. */
  Account: string;
  /** The new password holds; `IsSignedIn` tells whether the member is signed in with it already. */
  Submit(IsSignedIn: boolean): void | Promise<void>;
}

export function CreateNewPassword({ username, Password, isFirstLogin, Account, Submit }: CreateNewPasswordProps) {
  const form = useForm({
    values: { newPassword: '', confirmation: '' },
    check: (chosen) => newPasswordFaults(chosen, Password),
    isMarkedAsOne: true,
    async send({ newPassword }, { signal }) {
      await ChangePwd({ Username: username, OldPassword: Password, NewPassword: newPassword }, !isFirstLogin);
      return signIn(newPassword, signal);
    },
    sent: Submit,
  });

  /** The change cannot be made a second time, so a failure from here on must not look like one of it. */
  async function signIn(newPassword: string, signal: AbortSignal): Promise<boolean> {
    try {
      await signInWithPassword(username, newPassword, await isRemembered(username), signal);
      if (Account) await claimAccount(Account, username, newPassword);
      return true;
    } catch (error) {
      logError('CreateNewPassword', error);
      return false;
    }
  }

  return (
    <Form form={form} submit="Save and log in">
      <p>
        Choose a password of your own for {username}, with at least {shortestPassword} characters.
      </p>
      {/* So that the phone knows whose password it is to keep. */}
      <input type="email" autoComplete="username" value={username} readOnly hidden />
      <PasswordField label="New password" autoComplete="new-password" {...form.field('newPassword')} />
      <PasswordField label="Repeat password" autoComplete="new-password" {...form.field('confirmation')} />
    </Form>
  );
}
