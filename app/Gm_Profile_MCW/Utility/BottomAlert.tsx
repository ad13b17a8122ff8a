import { MessageCard } from '../../ui/frames/MessageCard';

interface BottomAlertProps {
  msg: string;
  CloseEvent(): void;
}

/** Says why something did not go through. Its host shows it and takes it away. */
export const BottomAlert = ({ msg, CloseEvent }: BottomAlertProps) => (
  <div role="alert">
    <MessageCard kind="error" message={msg} onClose={CloseEvent} />
  </div>
);
