/** `forgetPictures` removes it. */
export const keptPictures = 'pictures';
const mostPictures = 500;

/**
 * The picture at an address of the server's, from this phone where it was shown before. The browser keeps no copy of its own,
 * so that pictures leave the phone with the member. `meanwhile` hears of what goes on after the answer.
 */
export async function keptPicture(request: Request | string, meanwhile: (work: Promise<void>) => void): Promise<Response> {
  // Opened before the picture is asked for: one that arrives after a sign-out goes into the cache that was removed.
  // A web view that has no such place shows pictures all the same.
  const cache = await globalThis.caches?.open(keptPictures).catch(() => undefined);
  const kept = await cache?.match(request, { ignoreVary: true });
  if (kept) return kept;
  const answer = await fetch(request, { cache: 'no-store' });
  if (cache && answer.ok) meanwhile(keep(cache, request, answer.clone()));
  return answer;
}

async function keep(cache: Cache, request: Request | string, answer: Response): Promise<void> {
  await cache.put(request, answer);
  const oldest = (await cache.keys()).slice(0, -mostPictures);
  await Promise.all(oldest.map((old) => cache.delete(old)));
}
