import { binary, type Kind, text, type ValueType } from './record';

/** A type with a size limit: characters of a text, items of a list or bytes of a file. */
interface SizedKind<T> extends Kind<T> {
  readonly most: number;
}

/** Sets a size limit that differs from the usual one. The server refuses requests that exceed it. Replies may have any length. */
export const atMost = <T>(most: number, kind: Kind<T>): SizedKind<T> => ({ ...kind, most });

/** In characters: the maximum length of an e-mail address. */
export const longestLine = 254;
/** In bytes: enough for a picture as wide as a phone. */
export const largestPicture = 200 * 1024;

const usual: Partial<Record<ValueType, number>> = { text: longestLine, list: 100, 'binary data': largestPicture };

export const isSized = (kind: Kind<unknown>): kind is SizedKind<unknown> => 'most' in kind;

/** `undefined` for types without a size, such as numbers. */
export const mostOf = (kind: Kind<unknown>): number | undefined => (isSized(kind) ? kind.most : usual[kind.type]);

/** A first or last name. */
export const personalName = atMost(100, text);
export const paragraph = atMost(2000, text);
export const longText = atMost(5000, text);
/** A document, such as a certificate. */
export const attachment = atMost(2 * 1024 * 1024, binary);
