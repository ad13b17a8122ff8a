import { CallFailed } from '../../app/runtime/calls/serverCall';
import { Mistake, report } from '../mistakes';
import type { Caller } from './caller';

/** Allows at most `most` attempts per key within `minutes`. */
export function limit(most: number, minutes: number) {
  const tries = new Map<string, number[]>();
  const timesOf = (key: string, since: number) => (tries.get(key) ?? []).filter((time) => time > since);
  const keyOf = (text: string) => text.trim().toLowerCase();
  const start = () => Date.now() - minutes * 60_000;

  const hasRoom = (text: string) => timesOf(keyOf(text), start()).length < most;

  function demandRoom(text: string): void {
    if (!hasRoom(text)) throw new CallFailed('too many', `No more than ${most} tries in ${minutes} minutes`);
  }

  /** Counts an attempt, even if the limit has been reached. */
  function add(text: string): void {
    const [key, since] = [keyOf(text), start()];
    const recent = timesOf(key, since);
    // Moves the key to the end, so that expired keys are at the beginning.
    tries.delete(key);
    tries.set(key, [...recent, Date.now()]);
    for (const old of tries.keys()) {
      if (timesOf(old, since).length) break;
      tries.delete(old);
    }
  }

  return {
    hasRoom,
    demandRoom,
    add,
    /** Counts an attempt, or throws an error if the limit has been reached. */
    count(text: string): void {
      demandRoom(text);
      add(text);
    },
    /** Removes the last attempt. */
    forget(text: string): void {
      tries.get(keyOf(text))?.pop();
    },
    forgetAll(text: string): void {
      tries.delete(keyOf(text));
    },
  };
}

interface LimitForAll {
  most: number;
  /** Printed on the server's console when the limit is reached. */
  warning: string;
}

/**
 * Limits the attempts of all keys together. Once the limit has been reached, each key still gets one attempt, so that one attacker
 * can't lock everybody out.
 */
function limitTogether({ most, warning }: LimitForAll, minutes: number) {
  const ofAll = limit(most, minutes);
  const ofKey = limit(1, minutes);
  return {
    demandRoom(key: string): void {
      if (!ofKey.hasRoom(key)) ofAll.demandRoom('');
    },
    add(key: string): void {
      const hadRoom = ofAll.hasRoom('');
      ofAll.add('');
      ofKey.add(key);
      if (hadRoom && !ofAll.hasRoom('')) report(new Mistake(warning));
    },
    forget(key: string): void {
      ofAll.forget('');
      ofKey.forget(key);
    },
  };
}

interface TryLimits {
  forUserName: number;
  fromAddress: number;
  /** For all phones together that the member has used before. */
  onKnownPhones?: number;
  /** For all user names together. */
  forAll?: LimitForAll;
  minutes: number;
}

/**
 * Allows few attempts per user name, and more per IP address, which many members may share. Phones that the member has used before
 * are counted separately, so that strangers can't lock the member out.
 */
export function limitTries({ forUserName, fromAddress, onKnownPhones = Number.POSITIVE_INFINITY, forAll, minutes }: TryLimits) {
  const ofUserName = limit(forUserName, minutes);
  const ofPhone = limit(forUserName, minutes);
  const ofKnownPhones = limit(onKnownPhones, minutes);
  const ofAddress = limit(fromAddress, minutes);
  const ofAll = forAll && limitTogether(forAll, minutes);

  /** The limits that apply to an attempt, each with its key. */
  function limitsOf(userName: string, caller: Caller): [Pick<typeof ofPhone, 'demandRoom' | 'add' | 'forget'>, key: string][] {
    const phone = caller.phoneKnownTo(userName);
    if (phone) {
      return [
        [ofPhone, `${phone} ${userName.trim()}`],
        [ofKnownPhones, userName],
      ];
    }
    const ofStranger: ReturnType<typeof limitsOf> = [
      [ofAddress, caller.address],
      [ofUserName, userName],
    ];
    return ofAll ? [...ofStranger, [ofAll, caller.site]] : ofStranger;
  }

  return {
    /**
     * Counts an attempt, or throws an error if a limit has been reached. The attempt is removed again if `work` takes it back or
     * fails. `isInVain` marks an attempt that couldn't have succeeded, and doesn't count towards the limit for all.
     */
    async count<Outcome>(userName: string, caller: Caller, work: (takeBack: () => void) => Promise<Outcome>, isInVain = false): Promise<Outcome> {
      const limits = limitsOf(userName, caller);
      for (const [tries, key] of limits) tries.demandRoom(key);
      const counted = limits.filter(([tries]) => tries !== ofAll || !isInVain);
      for (const [tries, key] of counted) tries.add(key);
      const takeBack = () => {
        for (const [tries, key] of counted.splice(0)) tries.forget(key);
      };
      try {
        return await work(takeBack);
      } catch (error) {
        takeBack();
        throw error;
      }
    },
    forgetAll(userName: string, { phone }: Caller): void {
      ofUserName.forgetAll(userName);
      ofPhone.forgetAll(`${phone} ${userName.trim()}`);
    },
  };
}
