import { BriefcaseBusiness, GraduationCap, Images, MessageCircle } from 'lucide-react';
import { useId } from 'react';
import { useUnreadChats } from '../../Gm_Chat_MCS/chatList';
import { ActionButton } from '../../ui/buttons/ActionButton';
import { Count } from '../../ui/frames/Count';
import { BottomSheet } from '../../ui/sheets/BottomSheet';
import styles from './RegistrationAlert.module.css';

type Event = () => void | Promise<void>;

interface GuestProps {
  IsFromExplore?: false;
  LoginNaviEvent: Event;
  SignUpEvent: Event;
  /** The alert was closed. */
  ShowBottomBarEvent(isShowBottomBar: boolean): void;
}

interface ExploreProps {
  IsFromExplore: true;
  CareersEvent: Event;
  GalleryOnClickEvent: Event;
  MessageEvent: Event;
  MentorEvent: Event;
  /** The shortcuts were closed. */
  RegistrationAlertEvent(IsShow: boolean): void;
}

/** Invites a guest to log in or sign up. On the home screen, it shows a member the shortcuts instead. */
export function RegistrationAlert(props: GuestProps | ExploreProps) {
  return props.IsFromExplore ? <Shortcuts {...props} /> : <Invitation {...props} />;
}

function Invitation({ LoginNaviEvent, SignUpEvent, ShowBottomBarEvent }: GuestProps) {
  const textId = useId();
  return (
    <BottomSheet title="This is for members" describedBy={textId} onClose={() => ShowBottomBarEvent(false)}>
      <p id={textId} className={styles.message}>
        Join Gradum to find your school friends, catch up and help each other out.
      </p>
      <div className={styles.buttons}>
        <ActionButton onClick={SignUpEvent}>Sign up</ActionButton>
        <ActionButton look="outline" onClick={LoginNaviEvent}>
          Log in
        </ActionButton>
      </div>
    </BottomSheet>
  );
}

function Shortcuts({ CareersEvent, GalleryOnClickEvent, MessageEvent, MentorEvent, RegistrationAlertEvent }: ExploreProps) {
  const unread = useUnreadChats();
  const shortcuts = [
    { label: 'Chats', Icon: MessageCircle, open: MessageEvent, count: unread },
    { label: 'Careers', Icon: BriefcaseBusiness, open: CareersEvent },
    { label: 'Gallery', Icon: Images, open: GalleryOnClickEvent },
    { label: 'Mentoring', Icon: GraduationCap, open: MentorEvent },
  ];
  return (
    <BottomSheet title="Explore" onClose={() => RegistrationAlertEvent(false)}>
      <ul className={styles.shortcuts}>
        {shortcuts.map(({ label, Icon, open, count = 0 }) => (
          <li key={label}>
            <button type="button" className={styles.shortcut} onClick={open}>
              <Icon aria-hidden="true" />
              <span className={styles.label}>
                {label} <Count of={count} what="unread" />
              </span>
            </button>
          </li>
        ))}
      </ul>
    </BottomSheet>
  );
}
