import { Eye, EyeOff } from 'lucide-react';
import { useState } from 'react';
import { TextField } from '../../ui/forms/Field';
import styles from './PasswordField.module.css';

interface PasswordFieldProps {
  label: string;
  error?: string;
  value: string;
  /** Whether the phone fills in the saved password or suggests a new one. */
  autoComplete: 'current-password' | 'new-password';
  onChange(value: string): void;
}

export function PasswordField(field: PasswordFieldProps) {
  const [isShown, setIsShown] = useState(false);
  const Icon = isShown ? EyeOff : Eye;
  return (
    <TextField type={isShown ? 'text' : 'password'} autoCapitalize="none" autoCorrect="off" spellCheck={false} {...field}>
      <button type="button" className={styles.toggle} onClick={() => setIsShown(!isShown)} aria-label={isShown ? 'Hide what you typed' : 'Show what you typed'}>
        <Icon size={20} aria-hidden="true" />
      </button>
    </TextField>
  );
}
