import { CallFailed } from '../../app/runtime/calls/serverCall';
import type { AnyRecord, Kind } from '../../app/runtime/records/record';
import { Refused } from '../../app/runtime/records/reply';
import { isSized, mostOf } from '../../app/runtime/records/sizes';

const isRecord = (kind: Kind<unknown>): kind is AnyRecord => 'fields' in kind;

/** Rejects values that are larger than declared. If members can reach the limit with what they write or choose, the message tells them what it is. */
export function demandSizes(kind: Kind<unknown>, value: any): void {
  if (isRecord(kind)) for (const [name, field] of Object.entries(kind.fields)) demandSizes(field, value[name]);
  const most = mostOf(kind);
  // A request leaves out the fields that it doesn't change.
  if (most === undefined || value === undefined) return;
  const size = kind.type === 'binary data' ? Buffer.byteLength(value, 'base64') : value.length;
  if (size > most) throw isSized(kind) ? new Refused(sentenceFor(kind.type, most)) : new CallFailed('malformed', `A ${kind.type} is longer than ${most}`);
  if (kind.item) for (const item of value) demandSizes(kind.item, item);
}

function sentenceFor(type: Kind<unknown>['type'], most: number): string {
  if (type === 'text') return `Please write at most ${most} characters.`;
  return type === 'list' ? `Please choose at most ${most}.` : 'Please choose a smaller file.';
}

/** The maximum length of a number or date in JSON. */
const longestNumber = 25;

/** The maximum number of bytes in JSON for a value of the declared size. A single character may take six. */
export function maxBytesOf(kind: Kind<unknown>): number {
  if (isRecord(kind)) {
    return Object.entries(kind.fields).reduce((sum, [name, field]) => sum + `"${field.jsonName ?? name}":,`.length + maxBytesOf(field), 2);
  }
  const most = mostOf(kind);
  if (most === undefined) return longestNumber;
  if (kind.item) return 2 + most * (1 + maxBytesOf(kind.item));
  return 2 + (kind.type === 'text' ? most * 6 : Math.ceil(most / 3) * 4);
}
