import { isInShell, openLink } from './browser';

const search: PositionOptions = { timeout: 5000, maximumAge: 3000, enableHighAccuracy: true };

/** In milliseconds. Browsers block a page that opens five seconds after the tap, even if the user is still deciding whether to share their location. */
const patienceOfBrowsers = 3500;

/** `undefined` if the phone doesn't share its location. */
function ownPosition(): Promise<string | undefined> {
  return new Promise((resolve) => {
    if (!navigator.geolocation) return resolve(undefined);
    if (!isInShell()) setTimeout(resolve, patienceOfBrowsers, undefined);
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve(`${coords.latitude},${coords.longitude}`),
      () => resolve(undefined),
      search,
    );
  });
}

/** Opens a map with directions to a place, or just the place if the user's location is unknown. */
export async function openWayTo(latitude: number, longitude: number): Promise<void> {
  const start = await ownPosition();
  const page = start
    ? `directions?route=${encodeURIComponent(`${start};${latitude},${longitude}`)}`
    : `?mlat=${latitude}&mlon=${longitude}#map=16/${latitude}/${longitude}`;
  await openLink(`https://www.openstreetmap.org/${page}`);
}
