import { keptPicture, keptPictures } from './keptPictures';

/** The files of this build, and its unique name. The build fills them in. */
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

/** How long to wait for the newest page on a bad connection. */
const patienceSeconds = 4;

async function install(): Promise<void> {
  const cache = await caches.open(application.build);
  await cache.addAll(application.files);
  await skipWaiting();
}

/** Keeps the files of the previous build, because an open page may still need them. */
async function removeOldBuilds(): Promise<void> {
  const builds = (await caches.keys()).filter((name) => name !== keptPictures);
  await Promise.all(builds.slice(0, -2).map((build) => caches.delete(build)));
}

/** The newest version of the page. The stored one is used only if there is no other. */
async function page(request: Request): Promise<Response> {
  try {
    const newest = await fetch(request, { signal: AbortSignal.timeout(patienceSeconds * 1000) });
    // Wait for all of it: once the time is over, the rest of a page that is still arriving would be cut off.
    if (newest.ok) return new Response(await newest.arrayBuffer(), newest);
  } catch {}
  return (await caches.match('/', { cacheName: application.build, ignoreVary: true })) ?? Response.error();
}

/** The names of these files change with their content, so a stored copy is always right. */
const file = async (request: Request) => (await caches.match(request, { ignoreVary: true })) ?? fetch(request);

addEventListener('install', (event) => (event as LifeEvent).waitUntil(install()));
addEventListener('activate', (event) => (event as LifeEvent).waitUntil(Promise.all([removeOldBuilds(), clients.claim()])));
addEventListener('fetch', (event) => {
  const { request } = event as FetchEvent;
  const { origin, pathname } = new URL(request.url);
  if (request.method !== 'GET' || origin !== location.origin) return;
  // Everything else, such as the server's answers and members' documents, is left to the browser.
  if (request.mode === 'navigate' && /^\/(Gradum\/.*)?$/.test(pathname)) (event as FetchEvent).respondWith(page(request));
  else if (pathname.startsWith('/assets/')) (event as FetchEvent).respondWith(file(request));
  else if (pathname.startsWith('/pictures/')) (event as FetchEvent).respondWith(keptPicture(request, (work) => (event as FetchEvent).waitUntil(work)));
});
