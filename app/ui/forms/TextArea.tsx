import { Field } from './Field';
import { GrowingText } from './GrowingText';

interface TextAreaProps {
  label: string;
  error?: string;
  rows?: number;
  maxLength?: number;
  readOnly?: boolean;
  value: string;
  onChange(value: string): void;
}

/** A text field with several lines. */
export function TextArea({ label, error, rows = 2, onChange, ...area }: TextAreaProps) {
  return (
    <Field label={label} error={error}>
      {(control) => (
        <GrowingText rows={rows} style={{ minHeight: `calc(${rows}lh + 24px)` }} {...area} {...control} onChange={(event) => onChange(event.target.value)} />
      )}
    </Field>
  );
}
