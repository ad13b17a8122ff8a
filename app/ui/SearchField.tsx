import { Search } from 'lucide-react';
import styles from './SearchField.module.css';

interface SearchFieldProps {
  /** What is looked for, as in "Search by name". */
  label: string;
  value: string;
  onChange(value: string): void;
  autoFocus?: boolean;
}

export function SearchField({ label, value, onChange, autoFocus }: SearchFieldProps) {
  return (
    <div className={styles.field}>
      <Search size={20} aria-hidden="true" />
      <input
        type="search"
        enterKeyHint="search"
        autoComplete="off"
        aria-label={label}
        placeholder={label}
        value={value}
        onChange={(event) => onChange(event.target.value)}
        // biome-ignore lint/a11y/noAutofocus: only for a field that the member has just asked for
        autoFocus={autoFocus}
      />
    </div>
  );
}
