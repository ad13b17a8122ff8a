/** What whoever runs the server can put right himself, in a sentence that says how. */
export class Mistake extends Error {}

/** The sentence for a mistake, and for everything else the error with its trace. */
export function explained(error: unknown): unknown {
  if (error instanceof Mistake) return error.message;
  const { code, message, path = 'The database', port } = error as NodeJS.ErrnoException & { port?: number };
  const sentences: [cause: RegExp, sentence: string][] = [
    [/SQLITE_FULL|ENOSPC/, 'The disk is full. What was saved before is safe: make room, and try again.'],
    [/SQLITE_NOTADB|SQLITE_CORRUPT/, `${path} is damaged, or no database at all. Put a backup in its place, or take the file away to begin anew.`],
    [
      /SQLITE_CANTOPEN|readonly database|Unable to open|EACCES|EPERM|EROFS|ENOENT.*mkdir/,
      `${path} cannot be written. Whoever starts Gradum must be allowed to.`,
    ],
    [/EADDRINUSE/, `Something else uses port ${port}, perhaps another Gradum. End it, or choose another port, as in: PORT=4100 npm start`],
    [/listen EADDRNOTAVAIL|getaddrinfo/, 'LISTEN must be an address of this machine, such as 127.0.0.1.'],
  ];
  return sentences.find(([cause]) => cause.test(`${code} ${message}`))?.[1] ?? error;
}

/** Tells whoever looks after the running server. */
export const report = (error: unknown) => console.error(new Date().toISOString(), explained(error));

/** Tells that a service elsewhere fails, in one line for however long it does so. */
export function reportsOn(service: string) {
  let lastTrouble = '';
  return {
    fails({ message }: Error): void {
      if (message !== lastTrouble) console.error(`${service} fails: ${message}`);
      lastTrouble = message;
    },
    works(): void {
      lastTrouble = '';
    },
  };
}
