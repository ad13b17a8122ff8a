/** The name of the cache; `forgetPictures` deletes it. */
export const keptPictures = 'pictures';
const maxPictures = 500;

/**
 * Returns a picture from the server, or from this phone if it was shown before. The browser must not cache it itself, so that all
 * pictures can be removed when the member signs out. `meanwhile` gets a promise for the work that continues after the answer.
 */
export async function keptPicture(request: Request | string, meanwhile: (work: Promise<void>) => void): Promise<Response> {
  // Open the cache before the request: a picture that arrives after a sign-out then goes into the cache that was deleted.
  // Some web views have no cache. They show pictures all the same.
  const cache = await globalThis.caches?.open(keptPictures).catch(() => undefined);
  const kept = await cache?.match(request, { ignoreVary: true });
  if (kept) return kept;
  const answer = await fetch(request, { cache: 'no-store' });
  if (cache && answer.ok) meanwhile(keep(cache, request, answer.clone()));
  return answer;
}

async function keep(cache: Cache, request: Request | string, answer: Response): Promise<void> {
  await cache.put(request, answer);
  const oldest = (await cache.keys()).slice(0, -maxPictures);
  await Promise.all(oldest.map((old) => cache.delete(old)));
}
