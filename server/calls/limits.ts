import { CallFailed } from '../../app/runtime/calls/serverCall';
import { Mistake, report } from '../mistakes';
import type { Caller } from './caller';

/** Allows so many tries for each key within any stretch of so many minutes. */
export function limit(most: number, minutes: number) {
  const tries = new Map<string, number[]>();
  const timesOf = (key: string, since: number) => (tries.get(key) ?? []).filter((time) => time > since);
  const keyOf = (text: string) => text.trim().toLowerCase();
  const start = () => Date.now() - minutes * 60_000;

  const hasRoom = (text: string) => timesOf(keyOf(text), start()).length < most;

  function demandRoom(text: string): void {
    if (!hasRoom(text)) throw new CallFailed('too many', `No more than ${most} tries in ${minutes} minutes`);
  }

  /** Counts one more try, however many there were. */
  function add(text: string): void {
    const [key, since] = [keyOf(text), start()];
    const recent = timesOf(key, since);
    // The key tried last stands last, so those that are over stand first.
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
    /** Counts one more try, or refuses it. */
    count(text: string): void {
      demandRoom(text);
      add(text);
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

interface LimitForAll {
  most: number;
  /** Tells whoever runs the server that there were so many. */
  warning: string;
}

/** Counts the tries of all keys together. After too many, each key still has its first one, so that nobody uses up those of the others. */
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
  /** On all phones together that the member has used before. */
  onKnownPhones?: number;
  /** For all user names together. */
  forAll?: LimitForAll;
  minutes: number;
}

/**
 * Allows few tries for one user name, and more from one network address, which many members may
 * share. On a phone that the member has used before, only the tries on such phones count, so that
 * strangers cannot keep him out.
 */
export function limitTries({ forUserName, fromAddress, onKnownPhones = Number.POSITIVE_INFINITY, forAll, minutes }: TryLimits) {
  const ofUserName = limit(forUserName, minutes);
  const ofPhone = limit(forUserName, minutes);
  const ofKnownPhones = limit(onKnownPhones, minutes);
  const ofAddress = limit(fromAddress, minutes);
  const ofAll = forAll && limitTogether(forAll, minutes);

  /** The limits that a try comes under, each with what it counts for there. */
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
     * Counts one more try, or refuses it. It no longer counts once `work` has taken it back or failed, as it does while too
     * many are waiting. One that `isInVain`, whatever was tried, counts for nobody else.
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
