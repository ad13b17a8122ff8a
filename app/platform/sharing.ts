import { openLink } from './browser';
import { openOtherApp } from './otherApps';

/** Opens the phone's own form for a message with this text; the member chooses to whom it goes. Fails with `NotOpened`. */
export const shareBy = {
  SMS: (text: string) => openOtherApp(`sms:?&body=${encodeURIComponent(text)}`),
  MAIL: (text: string, title: string) => openLink(`mailto:?subject=${encodeURIComponent(title)}&body=${encodeURIComponent(text)}`),
  WHATSAPP: (text: string) => openLink(`https://wa.me/?text=${encodeURIComponent(text)}`, 'SYSTEM'),
};
