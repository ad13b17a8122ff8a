import { useRef, useState } from 'react';
import { logError } from '../../runtime/log';
import { Spinner } from '../../ui/buttons/Spinner';
import { Checkbox } from '../../ui/forms/Checkbox';
import { Field } from '../../ui/forms/Field';
import { solveCaptcha } from '../captcha';
import styles from './Captcha.module.css';

const notes = {
  open: '',
  working: 'Checking…',
  solved: 'Thank you.',
  failed: "That didn't work. Check your connection and tick the box again.",
  expired: 'This check has expired. Please tick the box again.',
};

export function useCaptcha() {
  const [state, setState] = useState<keyof typeof notes>('open');
  const response = useRef(Promise.resolve(''));

  async function solve(): Promise<string> {
    setState('working');
    try {
      const solution = await solveCaptcha();
      setState('solved');
      return solution;
    } catch (error) {
      logError('captcha', error);
      setState('failed');
      return '';
    }
  }

  return {
    state,
    isBegun: state === 'working' || state === 'solved',
    /** Waits for a check in progress. Returns the solution, or an empty text if the check failed or hasn't been started. */
    response: () => response.current,
    /** Starts a new check. Every attempt to register needs one, because a solution works only once. */
    renew(): void {
      response.current = solve();
    },
    expire(): void {
      response.current = Promise.resolve('');
      setState('expired');
    },
  };
}

interface CaptchaProps {
  captcha: ReturnType<typeof useCaptcha>;
  error?: string;
}

export function Captcha({ captcha: { state, isBegun, renew }, error }: CaptchaProps) {
  return (
    <Field label="Security check" error={isBegun ? '' : error}>
      {(control) => (
        <>
          <Checkbox {...control} isChecked={isBegun} onChange={() => !isBegun && renew()}>
            <span className={styles.text}>
              I'm not a robot
              <output className={styles.note}>{notes[state]}</output>
            </span>
          </Checkbox>
          {state === 'working' && (
            <span className={styles.working}>
              <Spinner />
            </span>
          )}
        </>
      )}
    </Field>
  );
}
