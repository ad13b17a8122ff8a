import { CircleAlert, CircleCheck, Info, TriangleAlert, X } from 'lucide-react';
import { useEffect, useSyncExternalStore } from 'react';
import { BottomAlert } from '../../Gm_Profile_MCW/Utility/BottomAlert';
import { closeFeedback, closeRefusal, onFeedback, shownFeedback, shownRefusal } from '../../runtime/screens/feedback';
import { InFront } from '../../ui/InFront';
import styles from './FeedbackMessage.module.css';

const icons = { info: Info, success: CircleCheck, warning: TriangleAlert, error: CircleAlert };

/** Long enough to read a sentence twice. */
const secondsShown = 6;

export function FeedbackMessage() {
  const feedback = useSyncExternalStore(onFeedback, shownFeedback);
  const refusal = useSyncExternalStore(onFeedback, shownRefusal);

  useEffect(() => {
    if (!feedback) return;
    const timer = setTimeout(closeFeedback, secondsShown * 1000);
    return () => clearTimeout(timer);
  }, [feedback]);

  const Icon = feedback && icons[feedback.kind];
  return (
    <>
      {refusal && <BottomAlert msg={refusal} CloseEvent={closeRefusal} />}
      <InFront>
        <div className={styles.place} role="status" aria-live="polite">
          {feedback && Icon && (
            <div className={`${styles.message} ${styles[feedback.kind]}`}>
              <Icon size={20} aria-hidden="true" />
              <p>{feedback.message}</p>
              <button type="button" onClick={closeFeedback} aria-label="Close the message">
                <X size={18} aria-hidden="true" />
              </button>
            </div>
          )}
        </div>
      </InFront>
    </>
  );
}
