import { ChangePwd } from '../../Gm_Profile_MCS/account';
import { useMember } from '../../Gm_Profile_MCS/member';
import { Form } from '../../ui/forms/Form';
import { useForm } from '../../ui/forms/useForm';
import { newPasswordFaults, shortestPassword } from '../login/newPassword';
import { PasswordField } from '../Utility/PasswordField';

/** `changed` is raised once the server has the new password. */
export function ChangePassword({ changed }: { changed(): void | Promise<void> }) {
  const Username = useMember()?.username ?? '';
  const form = useForm({
    values: { present: '', newPassword: '', confirmation: '' },
    check: ({ present, ...chosen }) => (present ? newPasswordFaults(chosen, present) : { present: 'Enter your current password.' }),
    send: ({ present, newPassword }) => ChangePwd({ Username, OldPassword: present, NewPassword: newPassword }, false),
    sent: changed,
  });

  return (
    <Form form={form} submit="Change password">
      <p>Choose at least {shortestPassword} characters. You'll have to log in again on your other phones.</p>
      {/* Tells the phone's password manager which account the new password belongs to. */}
      <input type="email" autoComplete="username" value={Username} readOnly hidden />
      <PasswordField label="Current password" autoComplete="current-password" {...form.field('present')} />
      <PasswordField label="New password" autoComplete="new-password" {...form.field('newPassword')} />
      <PasswordField label="Repeat new password" autoComplete="new-password" {...form.field('confirmation')} />
    </Form>
  );
}
