import { isOnline, onNetworkStatus } from '../../platform/network';
import { logError } from '../log';
import type { SyncUnit } from './syncUnits';

export interface SyncSettings {
  SyncOnOnline: boolean;
  SyncOnResume: boolean;
  RetryOnError: boolean;
  RetryIntervalInSeconds: number;
}

export type SyncReport =
  { event: 'start'; SyncUnit: SyncUnit } | { event: 'complete'; SyncUnit: SyncUnit } | { event: 'error'; SyncUnit: SyncUnit; ErrorMessage: string };

/** How the last run of a unit ended, or that one is under way; `undefined` for a unit that nobody has asked for. */
export type UnitState = SyncReport['event'] | undefined;

/** Away for less than this, the app is no older than it was. */
const freshSeconds = 60;

/** More at once would take the network from the calls that a member waits for. */
const mostAtOnce = 3;

/**
 * Runs the sync units, whatever screen is on show: a few beside each other, and none twice at a
 * time. A unit that could not do its work, for want of a network or because it failed, runs again
 * by itself.
 */
export class SyncEngine {
  readonly #dispatch: (SyncUnit: SyncUnit) => Promise<void>;
  readonly #settings: SyncSettings;
  readonly #pending: SyncUnit[] = [];
  readonly #running = new Set<SyncUnit>();
  /** Screens wait for these. */
  readonly #awaited = new Set<SyncUnit>();
  readonly #unfinished = new Set<SyncUnit>();
  readonly #states = new Map<SyncUnit, UnitState>();
  readonly #listeners = new Set<(report: SyncReport) => void>();
  #retry: ReturnType<typeof setTimeout> | undefined;

  constructor(dispatch: (SyncUnit: SyncUnit) => Promise<void>, settings: SyncSettings) {
    this.#dispatch = dispatch;
    this.#settings = settings;
    onNetworkStatus((online) => {
      if (online && settings.SyncOnOnline) this.#runUnfinished();
    });
  }

  /** Returns at once. A unit that waits already is not asked for twice. */
  start(SyncUnit: SyncUnit, DiscardPendingSyncUnits: boolean): void {
    if (DiscardPendingSyncUnits) this.#pending.length = 0;
    if (!this.#pending.includes(SyncUnit)) this.#pending.push(SyncUnit);
    // What is asked for twice in one breath, by a screen and a list in it, runs once.
    queueMicrotask(() => this.#runNext());
  }

  /** For a screen that waits for the unit: it runs at once, whatever else does. A run that is under way serves too. */
  startNow(SyncUnit: SyncUnit): void {
    if (this.#running.has(SyncUnit)) return;
    this.#awaited.add(SyncUnit);
    this.start(SyncUnit, false);
  }

  /** The app is in front again, after so many seconds away. */
  resume(secondsAway: number): void {
    if (!this.#settings.SyncOnResume || secondsAway < freshSeconds) return;
    for (const SyncUnit of this.#states.keys()) this.start(SyncUnit, false);
  }

  stateOf(SyncUnit: SyncUnit): UnitState {
    return this.#states.get(SyncUnit);
  }

  onReport(listener: (report: SyncReport) => void): () => void {
    this.#listeners.add(listener);
    return () => this.#listeners.delete(listener);
  }

  #runNext(): void {
    for (const SyncUnit of [...this.#pending]) {
      const hasRoom = this.#running.size < mostAtOnce || this.#awaited.has(SyncUnit);
      if (!hasRoom || this.#running.has(SyncUnit)) continue;
      this.#pending.splice(this.#pending.indexOf(SyncUnit), 1);
      void this.#run(SyncUnit);
    }
  }

  async #run(SyncUnit: SyncUnit): Promise<void> {
    this.#running.add(SyncUnit);
    this.#awaited.delete(SyncUnit);
    this.#unfinished.delete(SyncUnit);
    this.#report({ event: 'start', SyncUnit });
    let report: SyncReport = { event: 'complete', SyncUnit };
    try {
      if (!isOnline()) throw new Error('The phone is offline');
      await this.#dispatch(SyncUnit);
    } catch (error) {
      logError('sync', error);
      this.#unfinished.add(SyncUnit);
      this.#retryLater();
      report = { event: 'error', SyncUnit, ErrorMessage: (error as Error).message };
    }
    this.#running.delete(SyncUnit);
    this.#report(report);
    this.#runNext();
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
