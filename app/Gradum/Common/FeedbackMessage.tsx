import { CircleAlert, CircleCheck, Info, TriangleAlert, X } from 'lucide-react';
import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react';
import { BottomAlert } from '../../Gm_Profile_MCW/Utility/BottomAlert';
import { closeFeedback, closeRefusal, type Feedback, useFeedback, useRefusal } from '../../runtime/screens/feedback';
import { InFront } from '../../ui/InFront';
import { heightAboveBars } from './aboveBars';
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

  return (
    <>
      {refusal && <BottomAlert msg={refusal} CloseEvent={closeRefusal} />}
      <InFront>
        <Place>{feedback && <Message {...feedback} />}</Place>
      </InFront>
    </>
  );
}

/** At the foot of the screen, above whatever stands there already. */
function Place({ children }: { children: ReactNode }) {
  const ref = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const place = ref.current!;
    const stand = () => place.style.setProperty('--above', `${heightAboveBars(place)}px`);
    stand();
    visualViewport!.addEventListener('resize', stand);
    return () => visualViewport!.removeEventListener('resize', stand);
  });
  return (
    <div ref={ref} className={styles.place} role="status" aria-live="polite">
      {children}
    </div>
  );
}

function Message({ kind, message }: Feedback) {
  const Icon = icons[kind];
  return (
    <div className={`${styles.message} ${styles[kind]}`}>
      <Icon size={20} aria-hidden="true" />
      <p>{message}</p>
      <button type="button" onClick={closeFeedback} aria-label="Close the message">
        <X size={18} aria-hidden="true" />
      </button>
    </div>
  );
}
