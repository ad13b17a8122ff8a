import type { Faults } from '../../ui/forms/useForm';

export const shortestPassword = 8;
export const passwordIsSet = 'Your new password is set. Log in with it.';

interface NewPassword {
  newPassword: string;
  confirmation: string;
}

export function newPasswordFaults({ newPassword, confirmation }: NewPassword, present: string): Faults<NewPassword> {
  if (newPassword.length < shortestPassword) return { newPassword: `Choose at least ${shortestPassword} characters.` };
  if (newPassword === present) return { newPassword: "That's your current password. Choose another one." };
  if (confirmation !== newPassword) return { confirmation: "The passwords don't match. Please try again." };
  return {};
}
