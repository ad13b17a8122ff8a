import { ActionButton } from './ActionButton';
import { BottomSheet } from './BottomSheet';
import styles from './Question.module.css';
import type { Tap } from './useTap';

interface QuestionProps {
  title: string;
  /** What follows from a yes. */
  text: string;
  confirm: string;
  onConfirm: Tap;
  onClose(): void;
}

/** Asks once more before something is lost. */
export function Question({ title, text, confirm, onConfirm, onClose }: QuestionProps) {
  return (
    <BottomSheet title={title} onClose={onClose}>
      <p>{text}</p>
      <div className={styles.answers}>
        <ActionButton onClick={onConfirm}>{confirm}</ActionButton>
        <ActionButton look="outline" onClick={onClose}>
          Cancel
        </ActionButton>
      </div>
    </BottomSheet>
  );
}
