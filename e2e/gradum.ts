import { type ChildProcess, execFileSync, spawn, spawnSync } from 'node:child_process';
import { randomInt } from 'node:crypto';
import { once } from 'node:events';
import { copyFileSync, existsSync, mkdtempSync, rmSync } from 'node:fs';
import { createServer } from 'node:net';
import { availableParallelism, tmpdir } from 'node:os';
import { join } from 'node:path';
import { type BrowserContext, test as base, type Page } from '@playwright/test';
import Database from 'libsql';
import { type Credentials, logIn } from './logIn';
import { Phones } from './phones';

/** Inside `node_modules`, so that the server finds its packages. */
export const builtServer = 'node_modules/.cache/gradum';

/** A server with its own database. Tests may kill and restart it. */
export class GradumServer {
  readonly folder = mkdtempSync(join(tmpdir(), 'gradum-'));
  readonly database = join(this.folder, 'gradum.db');
  readonly address: string;
  readonly #port: number;
  #process: ChildProcess | undefined;

  constructor(
    port: number,
    readonly settings: Record<string, string> = {},
  ) {
    this.#port = port;
    this.address = `http://localhost:${port}`;
  }

  /** `settings` are for this start only. */
  async start(settings: Record<string, string> = {}): Promise<void> {
    const { DEMO_DATABASE } = process.env;
    if (DEMO_DATABASE && !existsSync(this.database)) copyFileSync(DEMO_DATABASE, this.database);
    const own = { PORT: String(this.#port), DATABASE: this.database, MAIL_FOLDER: join(this.folder, 'mail') };
    const environment = { ...process.env, ...own, ...this.settings, ...settings };
    this.#process = spawn(process.execPath, [`${builtServer}/main.mjs`], { env: environment, stdio: ['ignore', 'pipe', 'inherit'] });
    // It prints its address when it is ready.
    await Promise.race([once(this.#process.stdout!, 'data'), once(this.#process, 'exit').then(() => Promise.reject(new Error('The server did not start')))]);
  }

  async kill(signal: NodeJS.Signals = 'SIGKILL'): Promise<void> {
    const running = this.#process;
    this.#process = undefined;
    if (!running) return;
    running.kill(signal);
    await once(running, 'exit');
  }

  /** Changes the database directly, for things that no screen can do. */
  inDatabase<T>(work: (database: Database.Database) => T): T {
    const database = new Database(this.database);
    // The server may be writing at the same moment.
    database.exec('PRAGMA busy_timeout = 10000');
    try {
      return work(database);
    } finally {
      database.close();
    }
  }

  /** Runs an operator's command and returns its output. */
  operate(...words: string[]): string {
    const environment = { ...process.env, DATABASE: this.database };
    return execFileSync(process.execPath, [`${builtServer}/operator.mjs`, ...words], { env: environment }).toString();
  }

  async remove(): Promise<void> {
    await this.kill();
    rmSync(this.folder, { recursive: true, force: true });
  }
}

const mostWorkers = 32;

/**
 * Finds a free port, because several test runs may use the same machine at the same time. The workers of a run all look for one at the
 * same moment, so each has its own share of the ports.
 */
export async function freePort(worker = 0): Promise<number> {
  // Higher ports are used for outgoing connections, which could take one before the server starts.
  const any = randomInt(11_000, 32_000);
  const port = any - (any % mostWorkers) + (worker % mostWorkers);
  const probe = createServer().listen(port);
  try {
    await once(probe, 'listening');
  } catch {
    return freePort(worker);
  }
  probe.close();
  await once(probe, 'close');
  return port;
}

/**
 * Keeps this process and its browser on one processor core. On a virtual machine, waking threads on other cores takes longer than it
 * saves. Works only on Linux.
 */
function keepToCore(core: number): void {
  spawnSync('taskset', ['--all-tasks', '--cpu-list', '--pid', String(core), String(process.pid)]);
}

interface Gradum {
  /** Settings for the server, in addition to its port and folders. */
  settings: Record<string, string>;
  /** Each test has its own server, so that it doesn't see the changes of others. */
  server: GradumServer;
  /** Opens another phone and logs in, if credentials are given. */
  anotherPhone(credentials?: Credentials): Promise<Page>;
}

export const test = base.extend<Gradum, { ownCore: undefined; port: number; phones: Phones }>({
  ownCore: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright requires this pattern
    async ({}, use, { parallelIndex }) => {
      // All workers of a run have the same parent. Runs that share a machine should begin at different cores.
      keepToCore((process.ppid + parallelIndex) % availableParallelism());
      await use(undefined);
    },
    { scope: 'worker', auto: true },
  ],
  // biome-ignore lint/correctness/noEmptyPattern: Playwright requires this pattern
  port: [async ({}, use, { parallelIndex }) => use(await freePort(parallelIndex)), { scope: 'worker' }],
  phones: [async ({ browser, port }, use) => use(new Phones(browser, `http://localhost:${port}`)), { scope: 'worker' }],
  settings: [{}, { option: true }],
  async server({ settings, port }, use) {
    const server = new GradumServer(port, settings);
    await server.start();
    await use(server);
    await server.remove();
  },
  baseURL: async ({ server }, use) => use(server.address),
  // `server` is listed so that phones are returned before it stops.
  async context({ phones, server: _ }, use) {
    const phone = await phones.take();
    await use(phone);
    await phones.giveBack(phone);
  },
  page: async ({ phones, context }, use) => use(await phones.open(context)),
  async anotherPhone({ phones, server: _ }, use) {
    const taken: BrowserContext[] = [];
    await use(async (credentials) => {
      const phone = await phones.take();
      taken.push(phone);
      const page = await phones.open(phone);
      if (credentials) await logIn(page, credentials);
      return page;
    });
    await Promise.all(taken.map((phone) => phones.giveBack(phone)));
  },
});

export { expect } from '@playwright/test';
