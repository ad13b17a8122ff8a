import { randomBytes } from 'node:crypto';

/** Keeps things for so many minutes, each under a key that nobody can guess and that serves once. */
export function oneTimeKeys<Thing>(minutes: number) {
  const kept = new Map<string, { thing: Thing; until: number }>();
  return {
    keep(thing: Thing): string {
      // The oldest stand first.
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
      kept.delete(key);
      return found && found.until > Date.now() ? found.thing : undefined;
    },
  };
}
