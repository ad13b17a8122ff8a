/** For each list, the keys of the rows near the screen. */
const seen = new Map<string, Set<unknown[]>>();

/** Marks rows as near the screen. Call the returned function once they no longer are. */
export function see(list: string, keys: unknown[]): () => void {
  const others = seen.get(list) ?? new Set();
  seen.set(list, others.add(keys));
  return () => void others.delete(keys);
}

export const isInSight = (list: string, keys: unknown[]) => [...(seen.get(list) ?? [])].some((some) => some.some((key) => keys.includes(key)));
