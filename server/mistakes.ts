/** An error that the operator can fix. The message says how. */
export class Mistake extends Error {}

/** For a `Mistake` or a known error, a sentence that says what to do; for anything else, the error with its stack trace. */
export function explained(error: unknown): unknown {
  if (error instanceof Mistake) return error.message;
  const { code, message, path = 'The database', port } = error as NodeJS.ErrnoException & { port?: number };
  const sentences: [cause: RegExp, sentence: string][] = [
    [/SQLITE_FULL|ENOSPC/, 'The disk is full. Everything saved so far is safe. Free some space, and try again.'],
    [/SQLITE_NOTADB|SQLITE_CORRUPT/, `${path} is damaged, or isn't a database. Restore a backup as README.md describes, or remove the file to start afresh.`],
    [/listen EACCES/, `Only root may use port ${port}. Choose a higher one, such as 4000, and put a proxy in front, as README.md describes.`],
    [
      /SQLITE_CANTOPEN|readonly database|Unable to open|EACCES|EPERM|EROFS|ENOENT.*mkdir/,
      `${path} can't be written to. The account that runs Gradum needs permission.`,
    ],
    [/(EEXIST|ENOTDIR).*mkdir/, `${path} must be a folder, but a file is in the way. Move or rename that file.`],
    [/EADDRINUSE/, `Port ${port} is already in use, perhaps by another Gradum. Stop that program, or choose another port, as in: PORT=4100 npm start`],
    [/listen EADDRNOTAVAIL|getaddrinfo/, 'LISTEN must be an address of this machine, such as 127.0.0.1.'],
  ];
  return sentences.find(([cause]) => cause.test(`${code} ${message}`))?.[1] ?? error;
}

/** Prints an error on the server's console. */
export const report = (error: unknown) => console.error(new Date().toISOString(), explained(error));

/** Reports once that an external service is failing, and again only if it fails differently, or after it has worked. */
export function reportsOn(service: string) {
  let lastTrouble = '';
  return {
    fails({ message }: Error): void {
      if (message !== lastTrouble) console.error(`${service} is failing: ${message}`);
      lastTrouble = message;
    },
    works(): void {
      lastTrouble = '';
    },
  };
}
