import { binary, type Kind, text, type ValueType } from './record';

/** A kind with a size of its own: at most so many characters of a text, entries of a list or bytes of a file. */
export interface SizedKind<T> extends Kind<T> {
  readonly most: number;
}

/**
 * How much somebody may write or choose, where it is not the usual size. The server takes no more.
 * Only requests are measured: the app reads answers of any length.
 */
export const atMost = <T>(most: number, kind: Kind<T>): SizedKind<T> => ({ ...kind, most });

/** In characters: no e-mail address is longer. */
export const longestLine = 254;
/** In bytes: enough for the width of a phone. */
export const largestPicture = 200 * 1024;

const usual: Partial<Record<ValueType, number>> = { text: longestLine, list: 100, 'binary data': largestPicture };

export const isSized = (kind: Kind<unknown>): kind is SizedKind<unknown> => 'most' in kind;

/** Nothing for numbers and the like, which have no size. */
export const mostOf = (kind: Kind<unknown>): number | undefined => (isSized(kind) ? kind.most : usual[kind.type]);

/** Of a person, the first or the last. */
export const personalName = atMost(100, text);
export const paragraph = atMost(2000, text);
export const longText = atMost(5000, text);
/** Such as a certificate. */
export const attachment = atMost(2 * 1024 * 1024, binary);
