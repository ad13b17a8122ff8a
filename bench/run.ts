/*
 * Runs the benchmarks against a server of its own and prints their results. It fills a database in
 * a temporary folder, starts the server with the same settings, and then measures one thing after
 * another, so that the measurements don't compete for the processor. Reading a stored list is
 * measured on a separate page, which is built and served for that alone. At the end the browser
 * and the server are stopped and the folder is deleted, also if a measurement fails.
 */
import { spawn, spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync, statSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type Browser, chromium } from '@playwright/test';
import { build, preview } from 'vite';
import { findChromium } from '../scripts/install.mjs';
import { measureActions } from './actions';
import { measureFeed } from './feed';
import { measureHome } from './home';
import { measureLongLists } from './longLists';

const folder = mkdtempSync(join(tmpdir(), 'gradum-bench-'));
const port = 4990;
const address = `http://localhost:${port}`;
/**
 * Both the filling and the server get these settings, so they must agree on the path of the
 * database.
 */
const environment = { ...process.env, PORT: String(port), DATABASE: join(folder, 'gradum.db'), MAIL_FOLDER: join(folder, 'mail') };

/**
 * One decimal below ten and none from there on: 3.14 becomes 3.1, and 42.4 becomes 42.
 */
const shown = (value: number) => value.toFixed(value < 10 ? 1 : 0);

/** Measures the first screen in a new browser, on a processor slowed down four times. */
async function measureColdStart(browser: Browser): Promise<{ paint: number; scriptBytes: number }> {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  const scripts: string[] = [];
  // Registered before the page is opened, so that the first scripts are counted too.
  page.on('response', (response) => {
    if (response.request().resourceType() === 'script') scripts.push(new URL(response.url()).pathname);
  });
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await page.goto(address);
  await page.waitForLoadState('load');
  const paint = await page.evaluate(() => performance.getEntriesByName('first-contentful-paint')[0]?.startTime ?? Number.NaN);
  // Adds up the compressed files on the disk, not what went over the network. The folder dist must
  // therefore hold a build with a .br file for each script, and a missing one throws.
  const scriptBytes = scripts.reduce((sum, path) => sum + statSync(join('dist', `${path}.br`)).size, 0);
  await page.close();
  return { paint, scriptBytes };
}

/**
 * Builds the page into the temporary folder, which leaves dist alone, and serves it on port 4991,
 * because the server still holds 4990. The evaluation waits for the promise in the page and
 * returns its number.
 */
async function measureStoredList(browser: Browser): Promise<number> {
  const outDir = join(folder, 'page');
  await build({ logLevel: 'warn', build: { outDir, emptyOutDir: true, rolldownOptions: { input: 'bench/storedList.html' } } });
  const pages = await preview({ logLevel: 'warn', build: { outDir }, preview: { port: port + 1 } });
  const page = await browser.newPage();
  await page.goto(`http://localhost:${port + 1}/bench/storedList.html`);
  const milliseconds = await page.evaluate(() => (window as unknown as { measured: Promise<number> }).measured);
  await page.close();
  await pages.close();
  return milliseconds;
}

// Blocks until the filling has ended, so that the server doesn't start in the middle of it.
spawnSync(process.execPath, ['--import', 'tsx', 'bench/fill.ts'], { env: environment, stdio: 'inherit' });
const server = spawn(process.execPath, ['--import', 'tsx', 'server/main.ts'], { env: environment, stdio: ['ignore', 'pipe', 'inherit'] });
// The server's first output is taken as the sign that it is ready.
await once(server.stdout, 'data');
const browser = await chromium.launch({ executablePath: findChromium() });
try {
  const { paint, scriptBytes } = await measureColdStart(browser);
  console.log(`Cold start, processor slowed down four times: first paint after ${shown(paint)} ms`);
  console.log(`First load: ${shown(scriptBytes / 1000)} kB of script, compressed`);
  const { standsAfter, longFrames, slowestTap } = await measureHome(browser, address);
  console.log(`Stored home screen, processor slowed down four times: complete ${shown(standsAfter)} ms after the splash screen`);
  console.log(`Frames longer than 50 ms while scrolling it: ${longFrames}`);
  console.log(`Slowest response to a tap on a tab: ${shown(slowestTap)} ms`);
  console.log(`Scrolling 500 posts, processor slowed down four times: ${shown(await measureFeed(browser, address))} ms of work per frame`);
  console.log('Long lists, processor slowed down four times:');
  console.table(
    (await measureLongLists(browser, address)).map(({ list, milliseconds, nodes }) => ({
      List: list,
      'Milliseconds from the tap': shown(milliseconds),
      Nodes: nodes,
    })),
  );
  console.log(`A stored list of 500 articles: read in ${shown(await measureStoredList(browser))} ms`);
  console.log('Milliseconds until the server answers, with 20,000 members and 200,000 posts in the database:');
  console.table(
    (await measureActions(address)).map(({ action, milliseconds: { mira, newcomer } }) => ({
      Action: action,
      'Mira, fastest': shown(mira.fastest),
      'Mira, median': shown(mira.median),
      'Newcomer, fastest': shown(newcomer.fastest),
      'Newcomer, median': shown(newcomer.median),
    })),
  );
} finally {
  await browser.close();
  server.kill();
  rmSync(folder, { recursive: true, force: true });
}
