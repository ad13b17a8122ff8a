import { isInShell, openLink } from './browser';

const search: PositionOptions = { timeout: 5000, maximumAge: 3000, enableHighAccuracy: true };

/** In milliseconds: a browser opens no page that comes five seconds after the tap, be it that its owner still thinks about his answer. */
const patienceOfBrowsers = 3500;

/** Nothing where the phone does not tell. */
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

/** Shows the way to a place, or the place alone where nobody knows from where. */
export async function openWayTo(latitude: number, longitude: number): Promise<void> {
  const start = await ownPosition();
  const page = start
    ? `directions?route=${encodeURIComponent(`${start};${latitude},${longitude}`)}`
    : `?mlat=${latitude}&mlon=${longitude}#map=16/${latitude}/${longitude}`;
  await openLink(`https://www.openstreetmap.org/${page}`);
}
