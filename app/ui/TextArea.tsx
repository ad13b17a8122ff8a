import { Field } from './Field';

interface TextAreaProps {
  label: string;
  error?: string;
  rows?: number;
  maxLength?: number;
  value: string;
  onChange(value: string): void;
}

/** A field for more than one line. */
export function TextArea({ label, error, onChange, ...area }: TextAreaProps) {
  return (
    <Field label={label} error={error}>
      {(control) => <textarea dir="auto" {...area} {...control} onChange={(event) => onChange(event.target.value)} />}
    </Field>
  );
}
