/** The platform's log: what background work has to say, under a category. */
export function log(category: string, message: string): void {
  console.info(`[${category}]`, message);
}

export function logError(category: string, error: unknown): void {
  console.error(`[${category}]`, error);
}
