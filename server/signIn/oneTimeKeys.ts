import { randomBytes } from 'node:crypto';

let taken = 0;

/** How many keys have been used so far. */
export const keysTaken = () => taken;

/** Stores things for a limited time. Each gets a random key that can be used once. */
export function oneTimeKeys<Thing>(minutes: number) {
  const kept = new Map<string, { thing: Thing; until: number }>();
  return {
    keep(thing: Thing): string {
      // The map is in order of age, so the expired ones come first.
      for (const [key, { until }] of kept) {
        if (until > Date.now()) break;
        kept.delete(key);
      }
      const key = randomBytes(32).toString('base64url');
      kept.set(key, { thing, until: Date.now() + minutes * 60_000 });
      return key;
    },
    take(key: string): Thing | undefined {
      const found = kept.get(key);
      if (kept.delete(key)) taken += 1;
      return found && found.until > Date.now() ? found.thing : undefined;
    },
  };
}
