import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react';
import { BottomAlert } from '../../Gm_Profile_MCW/Utility/BottomAlert';
import { onNetworkStatus } from '../../platform/network';
import { closeFeedback, type Feedback, useFeedback } from '../../runtime/screens/feedback';
import { announce } from '../../runtime/screens/voice';
import { closeFormMessage, useFormMessage } from '../../ui/forms/formMessage';
import { MessageCard } from '../../ui/frames/MessageCard';
import { InFront } from '../../ui/sheets/InFront';
import { heightAboveBars } from './aboveBars';
import styles from './FeedbackMessage.module.css';

export function FeedbackMessage() {
  const feedback = useFeedback();
  const formMessage = useFormMessage();

  useEffect(() => {
    if (!feedback) return;
    void announce(feedback.message);
    const timer = setTimeout(closeFeedback, feedback.secondsShown * 1000);
    return () => clearTimeout(timer);
  }, [feedback]);

  // Once the phone is online again, a message about the connection is out of date.
  useEffect(() => onNetworkStatus((isOnline) => isOnline && closeFeedback()), []);

  return (
    <InFront>
      <Place isTaken={Boolean(formMessage || feedback)}>
        {formMessage && <BottomAlert kind={formMessage.kind} msg={formMessage.message} CloseEvent={closeFormMessage} />}
        {feedback && <Message {...feedback} />}
      </Place>
    </InFront>
  );
}

/** Keeps messages at the bottom of the screen, above any bar or form button that is there. */
function Place({ isTaken, children }: { isTaken: boolean; children: ReactNode }) {
  const ref = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    if (!isTaken) return;
    const place = ref.current!;
    const stand = () => place.style.setProperty('--above', `${heightAboveBars(place)}px`);
    stand();
    const listening = new AbortController();
    // By the next frame, bars have moved above the keyboard.
    visualViewport!.addEventListener('resize', () => requestAnimationFrame(stand), listening);
    // Scrolling may bring a form's button into view.
    addEventListener('scroll', stand, { signal: listening.signal, capture: true, passive: true });
    // An error in the form makes its sheet taller.
    const growing = new ResizeObserver(stand);
    growing.observe(place.closest('dialog') ?? document.body);
    // The tabs come back after the keyboard has closed, and another screen has other bars.
    const changes = new MutationObserver(stand);
    changes.observe(document.body, { childList: true, subtree: true });
    return () => {
      listening.abort();
      growing.disconnect();
      changes.disconnect();
    };
  });
  return (
    <div ref={ref} className={styles.place}>
      {children}
    </div>
  );
}

const Message = (feedback: Feedback) => <MessageCard {...feedback} onClose={closeFeedback} />;
