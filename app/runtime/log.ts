/** The platform's log, for messages from background work. */
export function log(category: string, message: string): void {
  console.info(`[${category}]`, message);
}

export function logError(category: string, error: unknown): void {
  console.error(`[${category}]`, error);
}
