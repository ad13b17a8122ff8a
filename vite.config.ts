import { createHash } from 'node:crypto';
import { readFile, writeFile } from 'node:fs/promises';
import { promisify } from 'node:util';
import { brotliCompress } from 'node:zlib';
import react from '@vitejs/plugin-react';
import type { Plugin } from 'vite';
import { defineConfig } from 'vitest/config';
import packageDescription from './package.json' with { type: 'json' };

/** Gives the service worker the names of all files of its build. */
function serviceWorker(): Plugin {
  const fileName = 'serviceWorker.js';
  return {
    name: 'service worker',
    apply: 'build',
    enforce: 'post',
    buildStart() {
      this.emitFile({ type: 'chunk', id: 'app/platform/serviceWorker.ts', fileName });
    },
    generateBundle(_, bundle) {
      const worker = bundle[fileName];
      const page = bundle['index.html'];
      if (worker?.type !== 'chunk' || page?.type !== 'asset') return;
      const files = ['/', ...Object.keys(bundle).flatMap((name) => (name.startsWith('assets/') ? `/${name}` : []))];
      const build = createHash('sha256').update(files.join()).update(page.source).digest('hex');
      worker.code = `const application = ${JSON.stringify({ build, files })};${worker.code}`;
    },
  };
}

const pack = promisify(brotliCompress);

/** Compresses the files once, at the highest level. They are a tenth smaller than if the server compressed them for each request. */
const packedFiles: Plugin = {
  name: 'packed files',
  // The app from a store brings its files along and doesn't download them.
  apply: (_, { mode }) => mode === 'production' && !process.env.VITE_SERVER,
  async writeBundle({ dir }, bundle) {
    const files = Object.keys(bundle).filter((name) => /^assets\/.*\.(js|css|wasm)$/.test(name));
    await Promise.all(files.map(async (name) => writeFile(`${dir}/${name}.br`, await pack(await readFile(`${dir}/${name}`)))));
  },
};

/** Moves the stylesheets to the end of the page, so that they don't delay the splash drawing. */
const stylesAfterFirstPicture: Plugin = {
  name: 'styles after the first picture',
  transformIndexHtml: {
    order: 'post',
    handler(html) {
      const styles = html.match(/<link rel="stylesheet".*?>/g) ?? [];
      return styles.reduce((page, link) => page.replace(link, '').replace('</body>', `${link}</body>`), html);
    },
  },
};

/** The service worker's modules stay out of the shared files, because it can't load files that are meant for pages. */
const isOfPages = (id: string) => !/(serviceWorker|keptPictures)\.ts$/.test(id);

/** Plug-ins that browsers never load. */
const isOfShell = (id: string) => id.includes('/@aparajita/');

/**
 * Puts the modules for the start, and those that several screens need, into one large file each. On a phone, loading a small file takes
 * as long as loading a large one.
 */
const sharedFiles = [
  { name: 'start', tags: ['$initial' as const], test: isOfPages, priority: 1 },
  { name: 'shared', test: (id: string) => isOfPages(id) && !isOfShell(id), minShareCount: 2 },
];

export default defineConfig({
  plugins: [react(), serviceWorker(), stylesAfterFirstPicture, packedFiles],
  define: { 'import.meta.env.VITE_VERSION': JSON.stringify(packageDescription.version) },
  resolve: { alias: { 'resize-observer-polyfill': `${import.meta.dirname}/app/platform/resizeObserver.ts` } },
  worker: { format: 'es' },
  build: {
    cssCodeSplit: false,
    rolldownOptions: {
      // Only the browser version of analytics needs it, which is never loaded.
      external: ['firebase/analytics'],
      output: { codeSplitting: { groups: sharedFiles } },
    },
  },
  // `npm run dev` serves the app itself, and passes everything else on to the server started with `npm start`.
  server: { proxy: { '^/(screenservices|oldest-build|map-tiles|files|pictures|uploads|store|social-sign-in|Gradum_Web)\\b': 'http://localhost:4000' } },
  optimizeDeps: { exclude: ['@journeyapps/wa-sqlite'] },
  test: {
    include: ['app/**/*.test.{ts,tsx}', 'server/**/*.test.ts'],
    env: { DATABASE: ':memory:' },
    setupFiles: 'scripts/quickPasswords.mjs',
    // Some tests hash passwords or start processes, which takes long on a busy machine.
    testTimeout: 120_000,
  },
});
