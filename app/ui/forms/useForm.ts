import { useCallback, useEffect, useState } from 'react';
import { flushSync } from 'react-dom';
import { inTheEnd } from '../../runtime/calls/onItsWay';
import { sentenceFor } from '../../runtime/calls/sentences';
import { useUnanswered } from '../../runtime/deeds/deeds';
import { type AnyRecord, text } from '../../runtime/records/record';
import { Refused } from '../../runtime/records/reply';
import { mostOf } from '../../runtime/records/sizes';
import { useDraft } from '../../runtime/screens/drafts';
import { closeFeedback, showFeedback } from '../../runtime/screens/feedback';
import { closeRefusal, showRefusal } from './refusal';
import { useEndOnLeave } from './useEndOnLeave';

type NameOf<Values, Type> = { [Name in keyof Values]: Values[Name] extends Type ? Name : never }[keyof Values];

/** A sentence for each field that is not right yet. */
export type Faults<Values> = { [Name in keyof Values]?: string };

/** Gives back the work that it is told of. Until that is done, nothing is sent. */
export type Hold = <Result>(work: Promise<Result>) => Promise<Result>;

interface Sending<Values> {
  /** All that counts of what is there already. */
  changed: Partial<Values>;
  /** Ends it when the member leaves the form. */
  signal: AbortSignal;
  /** For what the member decides by sending the form. */
  deed: { draft?: string };
}

interface FormSettings<Values, Answer> {
  /** Names what is written here: it is there again until it has been sent or thrown away. None for what is secret. */
  draft?: string;
  /** What the fields hold until the member changes them. Stored data may arrive late. */
  values: Values;
  /** The record in which they travel, where one of them may be longer than a line. Nobody can type more than it takes. */
  request?: AnyRecord;
  check?(values: NoInfer<Values>): Faults<NoInfer<Values>>;
  /** For the two fields of a login: whoever goes on has done with all that was wrong. Elsewhere each mark waits for its own field. */
  isMarkedAsOne?: boolean;
  send(values: NoInfer<Values>, sending: Sending<NoInfer<Values>>): Promise<Answer>;
  /** What follows, unless the member has left. */
  sent?(answer: NoInfer<Answer>, values: NoInfer<Values>): void | Promise<void>;
}

/** The state of a `Form`. Each field takes its part of it in one line: `<TextField label="First name" {...form.field('FName')} />`. */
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
  /** Stays on show until what follows has taken the form's place. */
  const [arrived, setArrived] = useState<Values>();
  /** The fields that the last try found at fault, and that nobody has changed since. */
  const [atFault, setAtFault] = useState<(keyof Values)[]>([]);
  /** What is still on its way into the form, or out of it. */
  const [underWay, setUnderWay] = useState(0);
  const untilLeft = useEndOnLeave();
  const values = arrived ?? { ...given, ...draft.written };
  const [unanswered] = useUnanswered(name);
  const isBusy = underWay > 0 || !!unanswered;
  useEffect(() => closeRefusal, []);

  /** Why the last try was refused is said until the member goes on. */
  const goOn = useCallback(() => {
    if (isMarkedAsOne) setAtFault([]);
    closeRefusal();
  }, [isMarkedAsOne]);

  const { write } = draft;
  const change = useCallback(
    (some: Partial<Values>) => {
      write(some);
      setAtFault((names) => names.filter((name) => !(name in some)));
      goOn();
    },
    [write, goOn],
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
    closeRefusal();
    // What was said before this try.
    closeFeedback();
    const faults = check(values);
    const found = (Object.keys(faults) as (keyof Values)[]).filter((name) => faults[name]);
    flushSync(() => setAtFault(found));
    if (!found.length) await hold(sendOff());
  }

  async function sendOff(): Promise<void> {
    const signal = untilLeft();
    try {
      const sending = send(values, { changed: draft.written, signal, deed: { draft: name } });
      const answer = await inTheEnd(sending, (error) => showFeedback('info', sentenceFor(error)));
      if (name) {
        setArrived(values);
        draft.discard(values);
      }
      if (!signal.aborted) await sent?.(answer, values);
    } catch (error) {
      // Whoever has left hears of it where he is.
      if (signal.aborted || !(error instanceof Refused)) throw error;
      showRefusal(error.message);
    } finally {
      setArrived(undefined);
    }
  }

  return {
    draft,
    given,
    values,
    change,
    /** For a picture or a document that is still being read. */
    hold,
    isBusy,
    /** What was sent and has no answer for now. It goes on by itself, and until then nothing else can be sent here. */
    waiting: unanswered && (unanswered.Fault || !underWay) ? unanswered : undefined,
    submit,
    goOn,
    errorOf,
    field: (name: NameOf<Values, string>) => ({
      value: values[name] as string,
      error: errorOf(name),
      maxLength: mostOf(request?.fields[name as string] ?? text),
      onChange: (value: string) => changeTo(name, value),
    }),
    /** A day, kept with the time of day that records have. */
    date: (name: NameOf<Values, string>) => ({
      type: 'date',
      value: (values[name] as string).slice(0, 10),
      error: errorOf(name),
      onChange: (day: string) => changeTo(name, day && `${day} 00:00:00`),
    }),
    /** One of a list, by its id. */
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
