import { useId } from 'react';
import { ActionButton } from '../../ui/buttons/ActionButton';
import styles from './PromptCard.module.css';

interface PromptCardProps {
  title: string;
  text: string;
  confirm: string;
  OnConfirm(): void | Promise<void>;
  OnCancel(): void;
}

/** Asks for something that isn't urgent. The screen below stays usable. */
export function PromptCard({ title, text, confirm, OnConfirm, OnCancel }: PromptCardProps) {
  const titleId = useId();
  return (
    <section data-foot className={styles.prompt} aria-labelledby={titleId}>
      <h2 id={titleId}>{title}</h2>
      <p>{text}</p>
      <div className={styles.answers}>
        <ActionButton look="plain" onClick={OnCancel}>
          Not now
        </ActionButton>
        <ActionButton look="pill" onClick={OnConfirm}>
          {confirm}
        </ActionButton>
      </div>
    </section>
  );
}
