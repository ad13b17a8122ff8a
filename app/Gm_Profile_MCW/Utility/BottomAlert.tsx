import { X } from 'lucide-react';
import styles from './BottomAlert.module.css';

interface BottomAlertProps {
  msg: string;
  CloseEvent(): void;
}

/** Says why something did not go through. Its host shows it and takes it away. */
export function BottomAlert({ msg, CloseEvent }: BottomAlertProps) {
  return (
    <div className={styles.alert}>
      <p role="alert">{msg}</p>
      <button type="button" className={styles.close} onClick={CloseEvent} aria-label="Close the message">
        <X size={20} aria-hidden="true" />
      </button>
    </div>
  );
}
