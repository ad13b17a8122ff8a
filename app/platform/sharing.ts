import { openLink } from './browser';
import { openOtherApp } from './otherApps';

/** Opens the phone's own app with a new message that contains this text. The member chooses who gets it. Throws `NotOpened` if there is no such app. */
export const shareBy = {
  SMS: (text: string) => openOtherApp(`sms:?&body=${encodeURIComponent(text)}`),
  MAIL: (text: string, title: string) => openLink(`mailto:?subject=${encodeURIComponent(title)}&body=${encodeURIComponent(text)}`),
  WHATSAPP: (text: string) => openLink(`https://wa.me/?text=${encodeURIComponent(text)}`, 'SYSTEM'),
};
