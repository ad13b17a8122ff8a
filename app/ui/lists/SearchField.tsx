import { Search, X } from 'lucide-react';
import { type InputHTMLAttributes, useEffect, useRef } from 'react';
import { longestLine } from '../../runtime/records/sizes';
import { IconButton } from '../buttons/IconButton';
import styles from './SearchField.module.css';

interface SearchFieldProps extends Omit<InputHTMLAttributes<HTMLInputElement>, 'value' | 'onChange'> {
  /** The field's label, as in "Search by name". */
  label: string;
  value: string;
  onChange(value: string): void;
}

export function SearchField({ label, value, onChange, autoFocus, maxLength = longestLine, ...more }: SearchFieldProps) {
  const input = useRef<HTMLInputElement>(null);

  // A dialog first focuses its first control, so this moves the focus to the field afterwards.
  useEffect(() => {
    if (autoFocus) input.current?.focus();
  }, [autoFocus]);

  function empty(): void {
    onChange('');
    input.current?.focus();
  }

  return (
    <div className={styles.field}>
      <Search size={20} aria-hidden="true" />
      <input
        {...more}
        ref={input}
        type="search"
        dir="auto"
        enterKeyHint="search"
        autoComplete="off"
        aria-label={label}
        placeholder={label}
        maxLength={maxLength}
        value={value}
        onChange={(event) => onChange(event.target.value)}
      />
      {value && <IconButton Icon={X} size={20} label="Clear the search" onClick={empty} />}
    </div>
  );
}
