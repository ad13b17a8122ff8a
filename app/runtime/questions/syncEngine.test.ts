import { beforeEach, expect, test, vi } from 'vitest';
import { SyncEngine, type SyncReport } from './syncEngine';

const phone = vi.hoisted(() => ({ isOnline: true, listeners: [] as ((isOnline: boolean) => void)[] }));

vi.mock('../../platform/network', () => ({
  isOnline: () => phone.isOnline,
  onNetworkStatus: (listener: (isOnline: boolean) => void) => phone.listeners.push(listener),
}));

function network(isOnline: boolean) {
  phone.isOnline = isOnline;
  for (const listener of phone.listeners) listener(isOnline);
}

const settings = { SyncOnOnline: true, SyncOnResume: true, RetryOnError: true, RetryIntervalInSeconds: 30 };

/** An engine whose units end when the test says so. */
function engineUnderTest() {
  const running: { unit: string; end(): void; fail(): void }[] = [];
  const reports: string[] = [];
  const engine = new SyncEngine((unit) => new Promise((end, reject) => running.push({ unit, end, fail: () => reject(new Error('no answer')) })), settings);
  engine.onReport((report: SyncReport) => reports.push(`${report.event} ${report.SyncUnit}`));
  return { engine, running, reports };
}

const settle = () => vi.advanceTimersByTimeAsync(0);

beforeEach(() => {
  phone.listeners.length = 0;
  phone.isOnline = true;
  vi.useFakeTimers();
  vi.spyOn(console, 'error').mockReturnValue();
});

test('a unit that gets no answer holds up neither the others nor a screen that waits', async () => {
  const { engine, running, reports } = engineUnderTest();
  const started = () => running.map(({ unit }) => unit);
  for (const unit of ['News', 'Profile', 'News', 'Masters', 'FAQ', 'AboutUS'] as const) engine.start(unit, false);
  await settle();
  expect(started()).toEqual(['News', 'Profile', 'Masters']);
  engine.startNow('AboutUS');
  engine.startNow('News');
  await settle();
  expect(started()).toEqual(['News', 'Profile', 'Masters', 'AboutUS']);
  // Whoever asks after a run has begun gets another one, but not at the same time.
  engine.start('Profile', false);
  running[2]!.end();
  running[3]!.end();
  await settle();
  expect(started().slice(4)).toEqual(['FAQ']);
  running[1]!.end();
  await settle();
  expect(started().slice(4)).toEqual(['FAQ', 'Profile']);
  expect(reports).not.toContain('complete News');
});

test('a unit that failed runs again by itself, and the others do not wait for it', async () => {
  const { engine, running, reports } = engineUnderTest();
  engine.start('News', false);
  engine.start('Profile', false);
  await settle();
  running[0]!.fail();
  await settle();
  running[1]!.end();
  await settle();
  expect(engine.stateOf('News')).toBe('error');
  await vi.advanceTimersByTimeAsync(30_000);
  running[2]!.end();
  await settle();
  expect(reports.slice(-2)).toEqual(['start News', 'complete News']);
});

test('what was asked for without a network runs when there is one', async () => {
  const { engine, running } = engineUnderTest();
  network(false);
  engine.start('Masters', false);
  await settle();
  expect(running).toEqual([]);
  expect(engine.stateOf('Masters')).toBe('error');
  network(true);
  await settle();
  expect(running.map(({ unit }) => unit)).toEqual(['Masters']);
});

test('coming back after a while refreshes what was asked for; a short look elsewhere does not', async () => {
  const { engine, running } = engineUnderTest();
  engine.start('News', false);
  await settle();
  running[0]!.end();
  await settle();
  engine.resume(5);
  await settle();
  expect(running).toHaveLength(1);
  engine.resume(600);
  await settle();
  expect(running).toHaveLength(2);
});
