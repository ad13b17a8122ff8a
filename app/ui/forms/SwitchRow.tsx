import type { LucideIcon } from 'lucide-react';
import type { ReactNode } from 'react';
import styles from '../frames/ControlRow.module.css';

interface SwitchRowProps {
  Icon?: LucideIcon;
  title: string;
  detail?: ReactNode;
  isOn: boolean;
  onChange(isOn: boolean): void;
}

/** A switch in a list. A tap anywhere on the row changes it. */
export function SwitchRow({ Icon, title, detail, isOn, onChange }: SwitchRowProps) {
  return (
    <li>
      <label className={styles.row}>
        <span className={styles.subject}>
          {Icon && <Icon className={styles.icon} size={22} aria-hidden="true" />}
          <span className={styles.texts}>
            <span className={styles.title}>{title}</span>
            {detail && <span className={styles.detail}>{detail}</span>}
          </span>
        </span>
        <input type="checkbox" role="switch" checked={isOn} aria-checked={isOn} onChange={(event) => onChange(event.target.checked)} />
      </label>
    </li>
  );
}
