import { createContext, type ReactNode, useContext, useId } from 'react';
import { ActionButton } from '../buttons/ActionButton';
import styles from './Answers.module.css';
import { AnsweringContext } from './useAnswering';

type Give = () => Promise<void>;

const AnswerContext = createContext((_sentence: ReactNode, give: Give) => give());

/** The buttons to answer a request in a list. */
export function Answers({ children }: { children: ReactNode }) {
  const id = useId();
  const { said, isLeaving, answer } = useContext(AnsweringContext);
  const sentence = said[id];
  return (
    <div className={styles.answers}>
      <div className={sentence ? `${styles.buttons} ${styles.given}` : styles.buttons}>
        <AnswerContext value={(sentence, give) => answer(id, sentence, give)}>{children}</AnswerContext>
      </div>
      <output data-said={sentence ? true : undefined} data-leaving={(sentence && isLeaving) || undefined}>
        {sentence}
      </output>
    </div>
  );
}

interface AnswerProps {
  look: 'solid' | 'quiet';
  label: string;
  /** Shown instead of the buttons for a moment: the result, and possibly a button for the next step. */
  said: ReactNode;
  give: Give;
  children: string;
}

export function Answer({ said, give, ...button }: AnswerProps) {
  const answer = useContext(AnswerContext);
  return <ActionButton {...button} onClick={() => answer(said, give)} />;
}
