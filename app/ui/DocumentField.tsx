import { Paperclip, X } from 'lucide-react';
import { useState } from 'react';
import { type ChosenDocument, chooseDocument } from './chooseDocument';
import styles from './DocumentField.module.css';
import { Field } from './Field';
import { IconButton } from './IconButton';

interface DocumentFieldProps {
  label: string;
  /** Empty while there is no document. */
  FileName: string;
  /** The share that has gone out, while it is on its way. */
  progress?: number;
  onChange(document: ChosenDocument): void;
}

/** One document from the phone. What is wrong with it is said as soon as it is chosen. */
export function DocumentField({ label, FileName, progress, onChange }: DocumentFieldProps) {
  const [fault, setFault] = useState('');

  async function choose(): Promise<void> {
    const chosen = await chooseDocument();
    if (!chosen) return;
    setFault(typeof chosen === 'string' ? chosen : '');
    if (typeof chosen !== 'string') onChange(chosen);
  }

  return (
    <Field label={label} error={fault}>
      {(control) => (
        <>
          <button {...control} type="button" className={styles.file} onClick={choose}>
            <Paperclip size={20} aria-hidden="true" />
            <span>{FileName || 'Choose a file'}</span>
          </button>
          {progress !== undefined && <progress className={styles.progress} value={progress} aria-label="Sent" />}
          {FileName && progress === undefined && <IconButton Icon={X} label="Remove the file" onClick={() => onChange({ FileName: '', Base64: '' })} />}
        </>
      )}
    </Field>
  );
}
