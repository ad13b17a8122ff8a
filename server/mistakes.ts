import { settings } from './settings';

/** What whoever runs the server can put right himself, in a sentence that says how. */
export class Mistake extends Error {}

const { database, port } = settings;

const sentences: [cause: RegExp, sentence: string][] = [
  [/SQLITE_FULL|ENOSPC/, 'The disk is full. What was saved before is safe: make room, and try again.'],
  [/SQLITE_NOTADB|SQLITE_CORRUPT/, `${database} is damaged, or no database at all. Put a backup in its place, or take the file away to begin anew.`],
  [
    /SQLITE_CANTOPEN|SQLITE_READONLY|readonly database|Unable to open|EACCES|EPERM|EROFS/,
    `${database} cannot be written. Whoever starts Gradum must be allowed to write into its folder.`,
  ],
  [/EADDRINUSE/, `Something else uses port ${port}, perhaps another Gradum. End it, or choose another port, as in: PORT=4100 npm start`],
  [/ERR_SOCKET_BAD_PORT/, 'PORT must be a number such as 4000.'],
];

/** The sentence for a mistake, and for everything else the error with its trace. */
export function explained(error: unknown): unknown {
  if (error instanceof Mistake) return error.message;
  const { code, message } = error as NodeJS.ErrnoException;
  return sentences.find(([cause]) => cause.test(`${code} ${message}`))?.[1] ?? error;
}
