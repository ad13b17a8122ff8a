import { readFileSync } from 'node:fs';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import { settings } from './settings';

const read = (page: string) => readFileSync(new URL(`./pages/${page}.html`, import.meta.url), 'utf8');
const frame = read('frame');

export const storePath = '/store';

/** The pages that open in the phone's browser, outside the app. */
export const pages = new Hono();

for (const page of ['PrivacyPolicy', 'TermsCondition']) {
  const html = frame.replace('{page}', read(page));
  pages.get(`/Gradum_Web/${page}.aspx`, (context) => context.html(html));
}
pages.get('/Gradum_Web/figtree.woff2', serveStatic({ path: 'node_modules/@fontsource-variable/figtree/files/figtree-latin-wght-normal.woff2' }));

/** Leads each phone to the app in its own store, and everybody else to the app in the browser, which is always the newest. */
pages.get(storePath, (context) => {
  const phone = context.req.header('User-Agent') ?? '';
  const { androidAppId, iosAppId } = settings;
  if (/android/i.test(phone) && androidAppId) return context.redirect(`https://play.google.com/store/apps/details?id=${androidAppId}`);
  if (/iphone|ipad/i.test(phone) && iosAppId) return context.redirect(`https://apps.apple.com/app/id${iosAppId}`);
  return context.redirect('/');
});
