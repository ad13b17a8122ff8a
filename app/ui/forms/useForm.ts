import { useCallback, useEffect, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { finalAnswer } from '../../runtime/calls/onItsWay';
import { sentenceFor } from '../../runtime/calls/sentences';
import { useUnanswered } from '../../runtime/deeds/deeds';
import { type AnyRecord, text } from '../../runtime/records/record';
import { Refused } from '../../runtime/records/reply';
import { mostOf } from '../../runtime/records/sizes';
import { useDraft } from '../../runtime/screens/drafts';
import { closeFeedback, showFeedback } from '../../runtime/screens/feedback';
import { closeFormMessage, showFormMessage } from './formMessage';
import { useEndOnLeave } from './useEndOnLeave';

type NameOf<Values, Type> = { [Name in keyof Values]: Values[Name] extends Type ? Name : never }[keyof Values];

/** An error message for each field that isn't valid yet. */
export type Faults<Values> = { [Name in keyof Values]?: string };

/** Keeps the form busy, so that it can't be sent, until the given work is finished. Returns the result of the work. */
export type Hold = <Result>(work: Promise<Result>) => Promise<Result>;

interface Sending<Values> {
  /** Only the fields that the member has changed. */
  changed: Partial<Values>;
  /** Aborted when the member leaves the form. */
  signal: AbortSignal;
  /** Pass this on to `perform`. */
  deed: { draft?: string };
}

interface FormSettings<Values, Answer> {
  /** The name under which the input is stored until it has been sent or discarded. Leave it out for secrets. */
  draft?: string;
  /** The initial values. They may load late, and never overwrite what the member has typed. */
  values: Values;
  /** The record that is sent, if one of its texts may be longer than a line. Its limits apply to the fields. */
  request?: AnyRecord;
  check?(values: NoInfer<Values>): Faults<NoInfer<Values>>;
  /** For fields that belong together, such as two passwords: going to one clears the errors of all. By default, an error stays until its field is changed. */
  isMarkedAsOne?: boolean;
  send(values: NoInfer<Values>, sending: Sending<NoInfer<Values>>): Promise<Answer>;
  /** Runs after a successful send, unless the member has left the form. */
  sent?(answer: NoInfer<Answer>, values: NoInfer<Values>): void | Promise<void>;
}

/** The state of a `Form`. Connect each field in one line: `<TextField label="First name" {...form.field('FName')} />`. */
export function useForm<Values extends object, Answer>({
  draft: name,
  values: given,
  request,
  check = () => ({}),
  isMarkedAsOne = false,
  send,
  sent,
}: FormSettings<Values, Answer>) {
  const draft = useDraft<Values>(name);
  /** The values that are being sent or have arrived. They stay visible until the next screen replaces the form. */
  const [handedIn, setHandedIn] = useState<Values>();
  /** Fields with errors in the last attempt that haven't been changed since. */
  const [atFault, setAtFault] = useState<(keyof Values)[]>([]);
  /** How many files are being read and requests being sent. */
  const [underWay, setUnderWay] = useState(0);
  const [hasSent, setHasSent] = useState(false);
  const untilLeft = useEndOnLeave();
  const values = handedIn ?? { ...given, ...draft.written };
  const [unanswered] = useUnanswered(name);
  const isBusy = underWay > 0 || !!unanswered;
  useEffect(() => closeFormMessage, []);

  /** Clears what the server said about the last attempt, because the member is now correcting the form. */
  const goOn = useCallback(() => {
    if (isMarkedAsOne) setAtFault([]);
    closeFormMessage();
  }, [isMarkedAsOne]);

  const initial = useRef(given);
  initial.current = given;
  const { write } = draft;
  const change = useCallback(
    (some: Partial<Values>) => {
      // The server would never hear of this change, even if the form is sent late.
      if (handedIn) return;
      // Fields that are back to their initial values are no longer part of the draft, unless others have changed with them: a new document may
      // have the same name as the old one.
      const isInitial = ([name, value]: [string, unknown]) => JSON.stringify(value) === JSON.stringify(initial.current[name as keyof Values]);
      const isUndone = Object.entries(some).every(isInitial);
      write(isUndone ? (Object.fromEntries(Object.keys(some).map((name) => [name, undefined])) as Partial<Values>) : some);
      setAtFault((names) => names.filter((name) => !(name in some)));
      goOn();
    },
    [handedIn, write, goOn],
  );

  const changeTo = (name: keyof Values, value: unknown) => change({ [name]: value } as Partial<Values>);
  const errorOf = (name: keyof Values) => (atFault.includes(name) ? check(values)[name] : undefined);

  const hold: Hold = async (work) => {
    setUnderWay((others) => others + 1);
    try {
      return await work;
    } finally {
      setUnderWay((others) => others - 1);
    }
  };

  async function submit(): Promise<void> {
    if (isBusy) return;
    closeFormMessage();
    // Removes the message about the last attempt.
    closeFeedback();
    const faults = check(values);
    const found = (Object.keys(faults) as (keyof Values)[]).filter((name) => faults[name]);
    flushSync(() => setAtFault(found));
    if (!found.length) await hold(sendOff());
  }

  async function sendOff(): Promise<void> {
    const signal = untilLeft();
    setHasSent(true);
    if (name) setHandedIn(values);
    try {
      const sending = send(values, { changed: draft.written, signal, deed: { draft: name } });
      const answer = await finalAnswer(sending, (error) => {
        // The form says so itself, unless the member has left it.
        if (signal.aborted) showFeedback('info', sentenceFor(error));
      });
      if (!signal.aborted) await sent?.(answer, values);
    } catch (error) {
      // The app's general error handler shows all other errors, and also a refusal if the member has left the form.
      if (signal.aborted || !(error instanceof Refused)) throw error;
      showFormMessage('error', error.message);
    } finally {
      setHandedIn(undefined);
    }
  }

  return {
    draft,
    given,
    values,
    change,
    /** Pass the promise of a picture or document that is still being read. */
    hold,
    isBusy,
    /** Whether it has been sent since it was opened, even if that failed. */
    hasSent,
    /** An earlier request from this form that got no answer. It is retried in the background, and blocks the form until it is answered. */
    waiting: unanswered && (unanswered.Fault || !hasSent) ? unanswered : undefined,
    submit,
    goOn,
    errorOf,
    field: (name: NameOf<Values, string>) => ({
      value: values[name] as string,
      error: errorOf(name),
      maxLength: mostOf(request?.fields[name as string] ?? text),
      readOnly: !!handedIn,
      onChange: (value: string) => changeTo(name, value),
    }),
    /** A field for a date. Records also have a time, which is added here. */
    date: (name: NameOf<Values, string>) => ({
      type: 'date',
      value: (values[name] as string).slice(0, 10),
      error: errorOf(name),
      onChange: (day: string) => changeTo(name, day && `${day} 00:00:00`),
    }),
    /** A choice from a list, by its id. */
    choice: (name: NameOf<Values, string | number>) => ({
      SelectedCode: String(values[name]),
      error: errorOf(name),
      OnItemChange: (code: string) => changeTo(name, typeof values[name] === 'number' ? Number(code) : code),
    }),
    tick: (name: NameOf<Values, boolean>) => ({
      isChecked: values[name] as boolean,
      onChange: (isChecked: boolean) => changeTo(name, isChecked),
    }),
  };
}
