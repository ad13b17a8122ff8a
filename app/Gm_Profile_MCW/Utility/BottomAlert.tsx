import { MessageCard } from '../../ui/frames/MessageCard';

interface BottomAlertProps {
  kind: 'error' | 'success';
  msg: string;
  CloseEvent(): void;
}

/** Says how something went. The screen around it shows and hides it. */
export const BottomAlert = ({ kind, msg, CloseEvent }: BottomAlertProps) => (
  <div role="alert">
    <MessageCard kind={kind} message={msg} onClose={CloseEvent} />
  </div>
);
