import { Share } from '@capacitor/share';
import { openLink } from './browser';
import { openOtherApp } from './otherApps';

/** Opens the phone's own choice of ways to share. False where there is none, or when nothing was chosen. */
export async function share(content: { title: string; text: string; url?: string }): Promise<boolean> {
  if (!(await Share.canShare()).value) return false;
  return Share.share(content).then(
    () => true,
    () => false,
  );
}

/** Opens the phone's own form for a message with this text; the member chooses to whom it goes. Fails with `NotOpened`. */
export const shareBy = {
  SMS: (text: string) => openOtherApp(`sms:?&body=${encodeURIComponent(text)}`),
  MAIL: (text: string, title: string) => openLink(`mailto:?subject=${encodeURIComponent(title)}&body=${encodeURIComponent(text)}`),
  WHATSAPP: (text: string) => openLink(`https://wa.me/?text=${encodeURIComponent(text)}`, 'SYSTEM'),
};
