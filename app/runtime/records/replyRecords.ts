import { type AnyRecord, boolean, type Kind, lowerFirst, record } from './record';
import { outcome } from './reply';

export const resultOf = <const Name extends string, Data extends Kind<any>>(name: Name, Data: Data) =>
  record(name, { ...outcome, Data, IschangePwd: boolean }, lowerFirst);

export const replyOf = <const Name extends string, Result extends AnyRecord>(name: Name, Result: Result) => record(name, { Result }, lowerFirst);
