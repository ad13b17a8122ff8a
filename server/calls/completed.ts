/** A request of which nothing is left out. */
export type Complete<Request> = { [Name in keyof Request]-?: Exclude<Request[Name], undefined> };

/** What there is, with what a request changes of it. */
export function completed<Request extends object>(stored: object, request: Request): Complete<Request> {
  const given = Object.entries(request).filter(([, value]) => value !== undefined);
  return { ...stored, ...Object.fromEntries(given) } as Complete<Request>;
}
