import { ChangePwd } from '../../Gm_Profile_MCS/account';
import { logError } from '../../runtime/log';
import { showFeedback } from '../../runtime/screens/feedback';
import { Form } from '../../ui/forms/Form';
import { useForm } from '../../ui/forms/useForm';
import { PasswordField } from '../Utility/PasswordField';
import { newPasswordFaults, passwordIsSet, shortestPassword } from './newPassword';
import { claimAccount, isRemembered, signInWithPassword } from './signIn';

interface CreateNewPasswordProps {
  username: string;
  /** The current password; empty after a one-time code. */
  Password: string;
  isFirstLogin: boolean;
  /** A provider's account that will be linked to the member and sign them in from now on. */
  Account: string;
  /** The new password is set. `IsSignedIn` is false if logging in with it has failed. */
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

  /** The password has been changed and can't be changed again, so a failed sign-in must not look like a failed change. */
  async function signIn(newPassword: string, signal: AbortSignal): Promise<boolean> {
    try {
      await signInWithPassword(username, newPassword, await isRemembered(username), signal);
      if (Account) await claimAccount(Account, username, newPassword);
      return true;
    } catch (error) {
      logError('CreateNewPassword', error);
      // The old password no longer works, so somebody who has left the form must know that this one was saved.
      if (signal.aborted) showFeedback('info', passwordIsSet);
      return false;
    }
  }

  return (
    <Form form={form} submit="Save and log in">
      <p>
        Choose a password of your own for {username}, with at least {shortestPassword} characters.
      </p>
      {/* Tells the phone's password manager which account the new password belongs to. */}
      <input type="email" autoComplete="username" value={username} readOnly hidden />
      <PasswordField label="New password" autoComplete="new-password" {...form.field('newPassword')} />
      <PasswordField label="Repeat password" autoComplete="new-password" {...form.field('confirmation')} />
    </Form>
  );
}
