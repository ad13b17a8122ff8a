import { keptPicture, keptPictures } from './keptPictures';

/** The files of this build, and what tells it from others; the build writes them here. */
declare const application: { build: string; files: string[] };

interface LifeEvent extends Event {
  waitUntil(work: Promise<unknown>): void;
}

interface FetchEvent extends LifeEvent {
  readonly request: Request;
  respondWith(answer: Promise<Response>): void;
}

declare function skipWaiting(): Promise<void>;
declare const clients: { claim(): Promise<void> };

/** So long may a server take that can be reached, but hardly. */
const patienceSeconds = 4;

async function install(): Promise<void> {
  const cache = await caches.open(application.build);
  await cache.addAll(application.files);
  await skipWaiting();
}

/** A page that is still open may need the files of the build before. */
async function removeOldBuilds(): Promise<void> {
  const builds = (await caches.keys()).filter((name) => name !== keptPictures);
  await Promise.all(builds.slice(0, -2).map((build) => caches.delete(build)));
}

/** The newest page there is: the kept one only when there is no other. */
async function page(request: Request): Promise<Response> {
  try {
    const newest = await fetch(request, { signal: AbortSignal.timeout(patienceSeconds * 1000) });
    if (newest.ok) return newest;
  } catch {}
  return (await caches.match('/', { cacheName: application.build, ignoreVary: true })) ?? Response.error();
}

/** A file whose name changes with its content, so whoever asks gets the same. */
const file = async (request: Request) => (await caches.match(request, { ignoreVary: true })) ?? fetch(request);

addEventListener('install', (event) => (event as LifeEvent).waitUntil(install()));
addEventListener('activate', (event) => (event as LifeEvent).waitUntil(Promise.all([removeOldBuilds(), clients.claim()])));
addEventListener('fetch', (event) => {
  const { request } = event as FetchEvent;
  const { origin, pathname } = new URL(request.url);
  if (request.method !== 'GET' || origin !== location.origin) return;
  // Everything else, such as what the server answers and members' documents, is none of its business.
  if (request.mode === 'navigate' && /^\/(Gradum\/.*)?$/.test(pathname)) (event as FetchEvent).respondWith(page(request));
  else if (pathname.startsWith('/assets/')) (event as FetchEvent).respondWith(file(request));
  else if (pathname.startsWith('/pictures/')) (event as FetchEvent).respondWith(keptPicture(request, (work) => (event as FetchEvent).waitUntil(work)));
});
