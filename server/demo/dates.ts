const day = 24 * 60 * 60 * 1000;

/** News is fresh on the day on which the database is filled, whenever that is. */
export function daysAgo(days: number): string {
  return new Date(Date.now() - days * day).toISOString().slice(0, 19).replace('T', ' ');
}
