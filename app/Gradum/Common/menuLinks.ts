import {
  BriefcaseBusiness,
  CircleQuestionMark,
  GraduationCap,
  Images,
  Info,
  LifeBuoy,
  LogIn,
  type LucideIcon,
  Mail,
  Megaphone,
  MessageCircle,
  Search,
  Send,
  Settings,
  UserPlus,
  UserRound,
} from 'lucide-react';
import type { FunctionComponent } from 'react';
import { wayTo } from '../screens';
import { UnreadChats } from './UnreadChats';

export interface MenuLink {
  label: string;
  Icon: LucideIcon;
  open(): void;
  /** Opens something on top of the menu, which stays open. */
  isOverMenu?: boolean;
  /** Shown at the end of the row. */
  Aside?: FunctionComponent;
}

const aboutUs = { label: 'About us', Icon: Info, open: wayTo('AboutUs') };
const faq = { label: 'FAQ', Icon: CircleQuestionMark, open: wayTo('FAQ') };

/** In three groups: the member's own things, what there is to discover, and help. */
export const memberLinks: [own: MenuLink[], discover: MenuLink[], help: MenuLink[]] = [
  [
    { label: 'Chats', Icon: MessageCircle, open: wayTo('Chat'), Aside: UnreadChats },
    { label: 'My profile', Icon: UserRound, open: wayTo('ProfileView') },
    { label: 'Invite friends', Icon: Send, open: wayTo('InviteFriends') },
    { label: 'Settings', Icon: Settings, open: wayTo('Settings') },
  ],
  [
    { label: 'Search', Icon: Search, open: wayTo('Search') },
    { label: 'About mentoring', Icon: GraduationCap, open: wayTo('MentorshipLanding') },
    { label: 'Careers', Icon: BriefcaseBusiness, open: wayTo('Career') },
    { label: 'Gallery', Icon: Images, open: wayTo('Gallery') },
    { label: 'Forum', Icon: Megaphone, open: wayTo('Forums') },
  ],
  [faq, { label: 'Help and support', Icon: LifeBuoy, open: wayTo('HelpSupport') }, { label: 'Contact us', Icon: Mail, open: wayTo('ContactUs') }, aboutUs],
];

export const guestLinks: MenuLink[][] = [
  [
    { label: 'Log in', Icon: LogIn, open: wayTo('Login') },
    { label: 'Sign up', Icon: UserPlus, open: wayTo('Registration') },
  ],
  [faq, { label: 'Contact us', Icon: Mail, open: wayTo('ContactUs', { FromScreen: 'PRELOGIN' }) }, aboutUs],
];
