import { useState } from 'react';
import { ChangePwd } from '../../Gm_Profile_MCS/account';
import { logError } from '../../runtime/log';
import { Form } from '../../ui/Form';
import { EncryptValue } from '../EncryptValue';
import { PasswordField } from '../Utility/PasswordField';
import { isRemembered, signInWithPassword } from './signIn';

interface CreateNewPasswordProps {
  username: string;
  /** The present password; none after a one-time password. */
  Password: string;
  isFirstLogin: boolean;
  /** A field was changed, so a message about the last try is out of date. */
  AlertCloseEvent(): void;
  /** `SuccessFlag` tells whether the new password holds, `IsSignedIn` whether the member is signed in with it already. */
  Submit(SuccessFlag: boolean, Msg: string, IsSignedIn: boolean): void | Promise<void>;
}

interface Faults {
  newPassword?: string;
  confirmation?: string;
}

const shortest = 8;

export function CreateNewPassword({ username, Password, isFirstLogin, AlertCloseEvent, Submit }: CreateNewPasswordProps) {
  const [newPassword, setNewPassword] = useState('');
  const [confirmation, setConfirmation] = useState('');
  const [faults, setFaults] = useState<Faults>({});

  function faultsNow(): Faults {
    if (newPassword.length < shortest) return { newPassword: `Choose at least ${shortest} characters.` };
    if (newPassword === Password) return { newPassword: 'This is your present password. Choose another one.' };
    if (confirmation !== newPassword) return { confirmation: 'This is not the same password. Type it once more.' };
    return {};
  }

  async function submit(): Promise<void> {
    AlertCloseEvent();
    const found = faultsNow();
    if (Object.keys(found).length) return setFaults(found);
    const OldPassword = EncryptValue(Password).EncryptedValue;
    const NewPassword = EncryptValue(newPassword).EncryptedValue;
    const { SuccessFlag, Message } = await ChangePwd({ Username: username, OldPassword, NewPassword }, !isFirstLogin);
    await Submit(SuccessFlag, Message, SuccessFlag && (await signIn()));
  }

  /** The change cannot be made a second time, so a failure from here on must not look like one of it. */
  async function signIn(): Promise<boolean> {
    try {
      return (await signInWithPassword(username, newPassword, await isRemembered(username))).SuccessFlag;
    } catch (error) {
      logError('CreateNewPassword', error);
      return false;
    }
  }

  const field = (error: string | undefined, setValue: (value: string) => void) => ({
    error,
    autoComplete: 'new-password' as const,
    onFocus: () => setFaults({}),
    onChange(value: string) {
      setValue(value);
      setFaults({});
      AlertCloseEvent();
    },
  });

  return (
    <Form submit="Save and log in" onSubmit={submit}>
      <p>
        Choose a password of your own for {username}, with at least {shortest} characters.
      </p>
      {/* So that the phone knows whose password it is to keep. */}
      <input type="email" autoComplete="username" value={username} readOnly hidden />
      <PasswordField label="New password" value={newPassword} {...field(faults.newPassword, setNewPassword)} />
      <PasswordField label="Repeat password" value={confirmation} {...field(faults.confirmation, setConfirmation)} />
    </Form>
  );
}
