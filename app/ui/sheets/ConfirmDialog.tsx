import { useId } from 'react';
import { ActionButton } from '../buttons/ActionButton';
import type { Tap } from '../buttons/useTap';
import { BottomSheet } from './BottomSheet';
import styles from './ConfirmDialog.module.css';

interface ConfirmDialogProps {
  title: string;
  /** What will happen if the user agrees. */
  text: string;
  confirm: string;
  /** Set this if nothing will be lost. */
  isHarmless?: boolean;
  onConfirm: Tap;
  onClose(): void;
}

/** Asks for confirmation before something is lost. */
export function ConfirmDialog({ title, text, confirm, isHarmless, onConfirm, onClose }: ConfirmDialogProps) {
  const textId = useId();
  return (
    <BottomSheet title={title} describedBy={textId} onClose={onClose}>
      <p id={textId}>{text}</p>
      <div className={styles.answers}>
        <ActionButton look={isHarmless ? 'primary' : 'loss'} onClick={onConfirm}>
          {confirm}
        </ActionButton>
        <ActionButton look={isHarmless ? 'outline' : 'primary'} onClick={onClose}>
          Cancel
        </ActionButton>
      </div>
    </BottomSheet>
  );
}
