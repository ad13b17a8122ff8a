import { X } from 'lucide-react';
import { IconButton } from '../../ui/IconButton';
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
      <IconButton Icon={X} size={20} label="Close the message" onClick={CloseEvent} />
    </div>
  );
}
