import { MessageCard } from '../../ui/frames/MessageCard';

interface BottomAlertProps {
  msg: string;
  CloseEvent(): void;
}

/** Says why something failed. The screen around it shows and hides it. */
export const BottomAlert = ({ msg, CloseEvent }: BottomAlertProps) => (
  <div role="alert">
    <MessageCard kind="error" message={msg} onClose={CloseEvent} />
  </div>
);
