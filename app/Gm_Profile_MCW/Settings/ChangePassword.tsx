import { ChangePwd } from '../../Gm_Profile_MCS/account';
import { useMember } from '../../Gm_Profile_MCS/member';
import { Form } from '../../ui/forms/Form';
import { useForm } from '../../ui/forms/useForm';
import { newPasswordFaults, shortestPassword } from '../login/newPassword';
import { PasswordField } from '../Utility/PasswordField';

/** `changed` follows once the new password holds. */
export function ChangePassword({ changed }: { changed(): void | Promise<void> }) {
  const Username = useMember()?.username ?? '';
  const form = useForm({
    values: { present: '', newPassword: '', confirmation: '' },
    check: ({ present, ...chosen }) => (present ? newPasswordFaults(chosen, present) : { present: 'Type the password that you log in with now.' }),
    send: ({ present, newPassword }) => ChangePwd({ Username, OldPassword: present, NewPassword: newPassword }, false),
    sent: changed,
  });

  return (
    <Form form={form} submit="Change password">
      <p>Choose at least {shortestPassword} characters. You'll have to log in again on your other phones.</p>
      {/* So that the phone knows whose password it is to keep. */}
      <input type="email" autoComplete="username" value={Username} readOnly hidden />
      <PasswordField label="Current password" autoComplete="current-password" {...form.field('present')} />
      <PasswordField label="New password" autoComplete="new-password" {...form.field('newPassword')} />
      <PasswordField label="Repeat new password" autoComplete="new-password" {...form.field('confirmation')} />
    </Form>
  );
}
