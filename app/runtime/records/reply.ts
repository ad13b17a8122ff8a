import { text } from './record';

/** The first fields of every result record from the server. */
export const outcome = { SuccessFlag: text, ErrorMsg: text };

interface Reply {
  Result: { SuccessFlag: string; ErrorMsg: string };
}

export function isSuccessful({ Result }: Reply): boolean {
  return Result.SuccessFlag === 'True';
}

/** Thrown if the server refuses a request. The message is the server's own sentence for the member. */
export class Refused extends Error {}

const isReply = (output: unknown): output is Reply => typeof (output as Partial<Reply> | undefined)?.Result?.SuccessFlag === 'string';

/** The sentence with which the server refuses; `undefined` if it doesn't. */
export function refusalIn(outputs: object): string | undefined {
  const { SuccessFlag, Message } = outputs as { SuccessFlag?: unknown; Message?: string };
  const refusal = SuccessFlag === false ? { ErrorMsg: Message } : Object.values(outputs).find((output) => isReply(output) && !isSuccessful(output))?.Result;
  return refusal && (refusal.ErrorMsg || "You can't do that.");
}

type DataIn<Result> = Result extends { Data: infer Data extends object } ? Data : unknown;

/** The contents of an action's outputs, without the records around them: the fields of the result, its data and the other outputs, all on one level. */
export type Content<Outputs> = Outputs extends { Response: { Result: infer Result } } | { Masters: { Result: infer Result } }
  ? Omit<Result, 'Data'> & DataIn<Result> & Omit<Outputs, 'Response' | 'Masters'>
  : Outputs;

export function contentOf<Outputs extends object>(outputs: Outputs): Content<Outputs> {
  const [[, reply] = [], ...others] = Object.entries(outputs);
  if (!isReply(reply)) return outputs as Content<Outputs>;
  const { Data, ...result } = reply.Result as { Data?: unknown };
  return { ...Object.fromEntries(others), ...result, ...(typeof Data === 'object' && Data) } as Content<Outputs>;
}
