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
  MessageCircle,
  MessagesSquare,
  Search,
  Send,
  Settings,
  UserPlus,
  UserRound,
} from 'lucide-react';
import { wayTo } from '../screens';

export interface MenuLink {
  label: string;
  Icon: LucideIcon;
  open(): void;
}

const aboutUs = { label: 'About us', Icon: Info, open: wayTo('AboutUs') };
const faq = { label: 'FAQ', Icon: CircleQuestionMark, open: wayTo('FAQ') };

export const memberLinks: MenuLink[] = [
  { label: 'My profile', Icon: UserRound, open: wayTo('ProfileView') },
  { label: 'Chats', Icon: MessageCircle, open: wayTo('Chat') },
  { label: 'Search', Icon: Search, open: wayTo('Search') },
  { label: 'Mentoring', Icon: GraduationCap, open: wayTo('MentorshipLanding') },
  { label: 'Careers', Icon: BriefcaseBusiness, open: wayTo('Career') },
  { label: 'Gallery', Icon: Images, open: wayTo('Gallery') },
  { label: 'Forum', Icon: MessagesSquare, open: wayTo('Forums') },
  { label: 'Settings', Icon: Settings, open: wayTo('Settings') },
  { label: 'Invite friends', Icon: Send, open: wayTo('InviteFriends') },
  aboutUs,
  faq,
  { label: 'Contact us', Icon: Mail, open: wayTo('ContactUs') },
  { label: 'Help and support', Icon: LifeBuoy, open: wayTo('HelpSupport') },
];

export const guestLinks: MenuLink[] = [
  aboutUs,
  faq,
  { label: 'Contact us', Icon: Mail, open: wayTo('ContactUs', { FromScreen: 'PRELOGIN' }) },
  { label: 'Log in', Icon: LogIn, open: wayTo('Login') },
  { label: 'Sign up', Icon: UserPlus, open: wayTo('Registration') },
];
