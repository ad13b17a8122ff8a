import { Deed } from '../../runtime/deeds/Deed';
import { useLocalRows } from '../../runtime/questions/queries';
import { DraftField } from '../../runtime/screens/drafts';
import { ConfirmDialog } from '../../ui/sheets/ConfirmDialog';
import { isSomethingUnsent } from '../unsentChanges';

interface LogOutDialogProps {
  onConfirm(): Promise<void>;
  onClose(): void;
}

export function LogOutDialog(events: LogOutDialogProps) {
  const isUnsent = isSomethingUnsent(useLocalRows(Deed) ?? [], useLocalRows(DraftField, { max: 1 }) ?? []);
  const warning = isUnsent ? "Something you've written or changed hasn't been sent yet and would be lost. " : '';
  return (
    <ConfirmDialog
      title="Log out?"
      text={`${warning}We'll remove your data from this phone. You can log in again at any time.`}
      confirm="Log out"
      {...events}
    />
  );
}
