const day = 24 * 60 * 60 * 1000;

/** Dates are relative to the day on which the database is filled, so that the news is always fresh. */
export function daysAgo(days: number): string {
  return new Date(Date.now() - days * day).toISOString().slice(0, 19).replace('T', ' ');
}
