import { isOnline, onNetworkStatus } from '../platform/network';
import { logError } from './log';

export interface SyncSettings {
  SyncOnOnline: boolean;
  SyncOnResume: boolean;
  RetryOnError: boolean;
  RetryIntervalInSeconds: number;
}

export type SyncReport =
  { event: 'start'; SyncUnit: string } | { event: 'complete'; SyncUnit: string } | { event: 'error'; SyncUnit: string; ErrorMessage: string };

/** How the last run of a unit ended, or that one is under way; `undefined` for a unit that nobody has asked for. */
export type UnitState = SyncReport['event'] | undefined;

/** Away for less than this, the app is no older than it was. */
const freshSeconds = 60;

/**
 * Runs the sync units one after the other, whatever screen is on show. A unit that could not do
 * its work, for want of a network or because it failed, runs again by itself.
 */
export class SyncEngine {
  readonly #dispatch: (SyncUnit: string) => Promise<void>;
  readonly #settings: SyncSettings;
  readonly #pending: string[] = [];
  readonly #unfinished = new Set<string>();
  readonly #states = new Map<string, UnitState>();
  readonly #listeners = new Set<(report: SyncReport) => void>();
  #isRunning = false;
  #retry: ReturnType<typeof setTimeout> | undefined;

  constructor(dispatch: (SyncUnit: string) => Promise<void>, settings: SyncSettings) {
    this.#dispatch = dispatch;
    this.#settings = settings;
    onNetworkStatus((online) => {
      if (online && settings.SyncOnOnline) this.#runUnfinished();
    });
  }

  /** Returns at once. A unit that waits already is not asked for twice. */
  start(SyncUnit: string, DiscardPendingSyncUnits: boolean): void {
    if (DiscardPendingSyncUnits) this.#pending.length = 0;
    if (!this.#pending.includes(SyncUnit)) this.#pending.push(SyncUnit);
    if (!this.#isRunning) void this.#run();
  }

  /** The app is in front again, after so many seconds away. */
  resume(secondsAway: number): void {
    if (!this.#settings.SyncOnResume || secondsAway < freshSeconds) return;
    for (const SyncUnit of this.#states.keys()) this.start(SyncUnit, false);
  }

  stateOf(SyncUnit: string): UnitState {
    return this.#states.get(SyncUnit);
  }

  onReport(listener: (report: SyncReport) => void): () => void {
    this.#listeners.add(listener);
    return () => this.#listeners.delete(listener);
  }

  async #run(): Promise<void> {
    this.#isRunning = true;
    for (let SyncUnit = this.#pending.shift(); SyncUnit !== undefined; SyncUnit = this.#pending.shift()) {
      this.#report({ event: 'start', SyncUnit });
      this.#unfinished.delete(SyncUnit);
      try {
        if (!isOnline()) throw new Error('The phone is offline');
        await this.#dispatch(SyncUnit);
        this.#report({ event: 'complete', SyncUnit });
      } catch (error) {
        logError('sync', error);
        this.#unfinished.add(SyncUnit);
        this.#report({ event: 'error', SyncUnit, ErrorMessage: (error as Error).message });
        this.#retryLater();
      }
    }
    this.#isRunning = false;
  }

  #retryLater(): void {
    const { RetryOnError, RetryIntervalInSeconds } = this.#settings;
    clearTimeout(this.#retry);
    if (RetryOnError && isOnline()) this.#retry = setTimeout(() => this.#runUnfinished(), RetryIntervalInSeconds * 1000);
  }

  #runUnfinished(): void {
    for (const SyncUnit of this.#unfinished) this.start(SyncUnit, false);
  }

  #report(report: SyncReport): void {
    this.#states.set(report.SyncUnit, report.event);
    for (const listener of this.#listeners) listener(report);
  }
}
