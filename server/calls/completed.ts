/** A request in which all fields are set. */
export type Complete<Request> = { [Name in keyof Request]-?: Exclude<Request[Name], undefined> };

/** The stored values, with the changes of a request applied. */
export function completed<Request extends object>(stored: object, request: Request): Complete<Request> {
  const given = Object.entries(request).filter(([, value]) => value !== undefined);
  return { ...stored, ...Object.fromEntries(given) } as Complete<Request>;
}
