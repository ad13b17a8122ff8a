import { ChevronDown } from 'lucide-react';
import { Field } from '../ui/forms/Field';
import { invitationIn, isChoice, type SelectOption } from '../ui/forms/options';
import styles from './SelectGradum.module.css';

interface SelectGradumProps {
  label: string;
  error?: string;
  Options: SelectOption[];
  /** The label of the empty option, if choosing nothing is a valid answer, as in "I still work here". */
  none?: string;
  SelectedCode: string;
  /** The user has chosen an option. Not called if `SelectedCode` changes. */
  OnItemChange(Id: string): void;
}

/** A choice from a list, in the phone's own picker. */
export function SelectGradum({ label, error, Options: given, none, SelectedCode, OnItemChange }: SelectGradumProps) {
  const Options = none ? given.map((option) => (isChoice(option.Code) ? option : { ...option, Value: none })) : given;
  const isOffered = Options.some(({ Code }) => Code === SelectedCode);
  return (
    <Field label={label} error={error}>
      {(control) => (
        <>
          <select
            {...control}
            className={isOffered && (none || isChoice(SelectedCode)) ? styles.select : `${styles.select} ${styles.unchosen}`}
            value={SelectedCode}
            onChange={(event) => OnItemChange(event.target.value)}
          >
            {/* Without this option, the control would look as if the first one had been chosen. */}
            {!isOffered && (
              <option value={SelectedCode} disabled hidden>
                {invitationIn(Options)}
              </option>
            )}
            {Options.map(({ Code, Value }) => (
              <option key={Code} value={Code}>
                {Value}
              </option>
            ))}
          </select>
          <ChevronDown className={styles.arrow} size={20} aria-hidden="true" />
        </>
      )}
    </Field>
  );
}
