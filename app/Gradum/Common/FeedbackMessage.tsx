import { CircleAlert, CircleCheck, Info, TriangleAlert, X } from 'lucide-react';
import { useEffect } from 'react';
import { BottomAlert } from '../../Gm_Profile_MCW/Utility/BottomAlert';
import { closeFeedback, closeRefusal, useFeedback, useRefusal } from '../../runtime/screens/feedback';
import { InFront } from '../../ui/InFront';
import styles from './FeedbackMessage.module.css';

const icons = { info: Info, success: CircleCheck, warning: TriangleAlert, error: CircleAlert, hint: Info };

export function FeedbackMessage() {
  const feedback = useFeedback();
  const refusal = useRefusal();

  useEffect(() => {
    if (!feedback) return;
    const timer = setTimeout(closeFeedback, feedback.secondsShown * 1000);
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
