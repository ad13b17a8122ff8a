import { IgnorePreferedTextZoom } from '../platform/textZoom';

export async function OnApplicationReady(): Promise<void> {
  await IgnorePreferedTextZoom();
}
