import { openLink } from './browser';

/** Shows a point in the phone's map, or in a map page where there is no map app. */
export function openMap(latitude: number, longitude: number): Promise<boolean> {
  return openLink(`https://www.openstreetmap.org/?mlat=${latitude}&mlon=${longitude}#map=16/${latitude}/${longitude}`, 'SYSTEM');
}
