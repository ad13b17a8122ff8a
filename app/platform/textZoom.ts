import { Capacitor } from '@capacitor/core';
import { TextZoom } from '@capacitor/text-zoom';

export function CheckGapPlugin(): { IsAvailable: boolean } {
  return { IsAvailable: Capacitor.isNativePlatform() && Capacitor.isPluginAvailable('TextZoom') };
}

/** From now on, text has the sizes of the app's own styles, whatever text size is set on the phone. */
export async function IgnorePreferedTextZoom(): Promise<void> {
  if (CheckGapPlugin().IsAvailable) await TextZoom.set({ value: 1 });
}
