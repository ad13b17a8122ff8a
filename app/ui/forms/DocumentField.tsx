import { Paperclip, X } from 'lucide-react';
import { useState } from 'react';
import { pickFile } from '../../platform/pictures';
import { announce } from '../../runtime/screens/voice';
import { IconButton } from '../buttons/IconButton';
import { Spinner } from '../buttons/Spinner';
import { busyState, useTap } from '../buttons/useTap';
import styles from './DocumentField.module.css';
import { Field } from './Field';
import { type ChosenDocument, documentExtensions, readDocument } from './readDocument';
import type { Hold } from './useForm';

interface DocumentFieldProps {
  label: string;
  /** Empty if there is no document. */
  FileName: string;
  /** The share that has been uploaded, from 0 to 1; `undefined` if nothing is being uploaded. */
  progress?: number;
  hold: Hold;
  onChange(document: ChosenDocument): void;
}

/** A field for one document from the phone. Problems with the file are shown as soon as it has been chosen. */
export function DocumentField({ label, FileName, progress, hold, onChange }: DocumentFieldProps) {
  const [fault, setFault] = useState('');
  const { isBusy, tap } = useTap(choose);
  const name = FileName || 'Choose a file';

  async function choose(): Promise<void> {
    const file = await pickFile(documentExtensions.join());
    if (!file) return;
    const chosen = await hold(readDocument(file));
    setFault(typeof chosen === 'string' ? chosen : '');
    if (typeof chosen === 'string') return;
    onChange(chosen);
    void announce(`Chosen: ${chosen.FileName}`);
  }

  function remove(): void {
    setFault('');
    onChange({ FileName: '', Base64: '' });
  }

  return (
    <Field label={label} error={fault}>
      {(control) => (
        <>
          <button {...control} type="button" className={styles.file} aria-label={`${label}: ${name}`} onClick={tap} {...busyState(isBusy)}>
            {isBusy ? <Spinner /> : <Paperclip size={20} aria-hidden="true" />}
            <span>{name}</span>
          </button>
          {progress !== undefined && <progress className={styles.progress} value={progress} aria-label="Uploading" />}
          {FileName && progress === undefined && <IconButton Icon={X} label="Remove the file" onClick={remove} />}
        </>
      )}
    </Field>
  );
}
