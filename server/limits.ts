import { CallFailed } from '../app/runtime/calls/serverCall';
import type { Caller } from './caller';

/** Allows so many tries for each key within any stretch of so many minutes. */
export function limit(most: number, minutes: number) {
  const tries = new Map<string, number[]>();
  const timesOf = (key: string, since: number) => (tries.get(key) ?? []).filter((time) => time > since);
  const keyOf = (text: string) => text.trim().toLowerCase();
  return {
    /** Counts one more try, or refuses it. */
    count(text: string): void {
      const key = keyOf(text);
      const since = Date.now() - minutes * 60_000;
      const recent = timesOf(key, since);
      if (recent.length >= most) throw new CallFailed('too many', `No more than ${most} tries in ${minutes} minutes`);
      // The key tried last stands last, so those that are over stand first.
      tries.delete(key);
      tries.set(key, [...recent, Date.now()]);
      for (const old of tries.keys()) {
        if (timesOf(old, since).length) break;
        tries.delete(old);
      }
    },
    /** Takes one try back. */
    forget(text: string): void {
      tries.get(keyOf(text))?.pop();
    },
    forgetAll(text: string): void {
      tries.delete(keyOf(text));
    },
  };
}

interface TryLimits {
  forUserName: number;
  fromAddress: number;
  /** For all user names together. */
  forAll?: number;
  minutes: number;
}

/**
 * Allows few tries for one user name, and more from one network address, which many members may
 * share. On a phone that the member has used before, only the tries on that phone count, so that
 * strangers cannot keep him out.
 */
export function limitTries({ forUserName, fromAddress, forAll = Number.POSITIVE_INFINITY, minutes }: TryLimits) {
  const ofUserName = limit(forUserName, minutes);
  const ofPhone = limit(forUserName, minutes);
  const ofAddress = limit(fromAddress, minutes);
  const ofAll = limit(forAll, minutes);
  const inEach = (work: 'count' | 'forget' | 'forgetAll') => (userName: string, caller: Caller) => {
    const phone = caller.phoneKnownTo(userName);
    if (phone) return ofPhone[work](`${phone} ${userName.trim()}`);
    if (work !== 'forgetAll') ofAddress[work](caller.address);
    ofUserName[work](userName);
    if (work !== 'forgetAll') ofAll[work]('');
  };
  return { count: inEach('count'), forget: inEach('forget'), forgetAll: inEach('forgetAll') };
}
