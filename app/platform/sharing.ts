import { Share } from '@capacitor/share';

/** Opens the phone's own choice of ways to share. False where there is none, or when nothing was chosen. */
export async function share(content: { title: string; text: string; url?: string }): Promise<boolean> {
  if (!(await Share.canShare()).value) return false;
  return Share.share(content).then(
    () => true,
    () => false,
  );
}
