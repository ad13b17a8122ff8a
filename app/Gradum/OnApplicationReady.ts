import { IgnorePreferedTextZoom } from '../platform/textZoom';

/** Every screen keeps the text sizes of its own styles, whatever size the phone prefers. */
export async function OnApplicationReady(): Promise<void> {
  await IgnorePreferedTextZoom();
}
