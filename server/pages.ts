import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import { html } from 'hono/html';
import { contact } from './contact';
import { settings } from './settings';

const builtIn = fileURLToPath(new URL('./pages', import.meta.url));

/** The installation's own version of a page, if it has one. */
function read(page: string): string {
  const folder = [settings.pages, builtIn].find((folder) => existsSync(join(folder, page)))!;
  return readFileSync(join(folder, page), 'utf8');
}

export const storePath = '/store';

/** Pages that open in the phone's browser, not in the app. */
export const pages = new Hono();

/** The office's contact details, which must be on every page. */
function office() {
  const { AddressLine1, AddressLine2, City, Country, Email, Phone } = contact();
  const lines = [AddressLine1, AddressLine2, City, Country, Email, Phone].filter(Boolean);
  return html`${lines.map((line) => html`${line}<br>`)}`;
}

async function framed(page: string): Promise<string> {
  const parts = { page, office: String(await office()) };
  return read('frame.html').replace(/\{(page|office)\}/g, (_, part: keyof typeof parts) => parts[part]);
}

/** The page after a login at a provider, which leads back to the app. It shows the link too, because some phones follow it only if it is tapped. */
export const pageBackToApp = (link: string) => framed(read('BackToApp.html').replaceAll('{link}', link));

for (const name of ['PrivacyPolicy', 'TermsCondition']) {
  pages.get(`/Gradum_Web/${name}.aspx`, async ({ html }) => html(await framed(read(`${name}.html`))));
}
pages.get('/Gradum_Web/figtree.woff2', serveStatic({ path: 'node_modules/@fontsource-variable/figtree/files/figtree-latin-wght-normal.woff2' }));

/** Opens the app's page in the phone's store. On other devices, opens the app in the browser, which is always up to date. */
pages.get(storePath, (context) => {
  const phone = context.req.header('User-Agent') ?? '';
  const { androidAppId, iosAppId } = settings;
  if (/android/i.test(phone) && androidAppId) return context.redirect(`https://play.google.com/store/apps/details?id=${androidAppId}`);
  if (/iphone|ipad/i.test(phone) && iosAppId) return context.redirect(`https://apps.apple.com/app/id${iosAppId}`);
  return context.redirect('/');
});
