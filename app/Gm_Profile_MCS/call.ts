import { withDraft } from '../runtime/calls/drafts';
import type { ServerAction } from '../runtime/calls/serverAction';
import type { Fields, Kind, Value, Values } from '../runtime/records/record';
import { Refused, refusalIn } from '../runtime/records/reply';
import { clientKind } from './clientKind';
import { withToken } from './GetToken';
import { LocalLoginDetails } from './localTables';

/** Inputs of which the phone knows the value by itself. */
type KnownName = 'Token' | 'Authorization' | 'Source' | 'source' | 'userid' | 'UserID';
type Known<I extends Fields> = { [Name in keyof I & KnownName]: Value<I[Name]> extends string | number ? Name : never }[keyof I & KnownName];
type Given<I extends Fields> = Values<Omit<I, Known<I>>> & Partial<Values<Pick<I, Known<I>>>>;
type Arguments<I extends Fields> = object extends Given<I> ? [given?: Given<I>, options?: CallOptions] : [given: Given<I>, options?: CallOptions];

export interface CallOptions {
  /** Ends the call: no answer that comes later has any effect. */
  signal?: AbortSignal;
  timeoutSeconds?: number;
  /** Hears which share of the request has gone out. */
  onProgress?(share: number): void;
  /** What the call is to do, where not all that is given says so. Done already, it is not done again for a phone that got no answer. */
  draft?: unknown;
}

/**
 * Calls the server and gives the action's outputs. The access token, the kind of client and the
 * signed-in member are filled in. A reply that says no is raised as `Refused`, with the sentence
 * for the member.
 */
export async function call<I extends Fields, O extends Fields>(
  action: ServerAction<I, O>,
  ...[given, { draft = given, ...options } = {}]: Arguments<I>
): Promise<Values<O>> {
  const { fields } = action.inputs as { fields: Partial<Record<KnownName, Kind<unknown>>> };
  const { userID } = await LocalLoginDetails.first();
  const memberAs = (input?: Kind<unknown>) => (input?.type === 'text' ? String(userID) : userID);
  const known = { Source: clientKind, source: clientKind, userid: memberAs(fields.userid), UserID: memberAs(fields.UserID) };
  const outputs = await withDraft(action.endpoint, draft, (draft) => {
    // What an action does not take is not sent.
    const send = (token: string) => action.send({ Token: token, Authorization: token, ...known, ...given } as unknown as Values<I>, { ...options, draft });
    return fields.Token || fields.Authorization ? withToken(send) : send('');
  });
  const refusal = refusalIn(outputs);
  if (refusal) throw new Refused(refusal);
  return outputs;
}

/** The same for synchronisation, which nobody waits for and which runs again by itself: it gives up early. */
export function callInBackground<I extends Fields, O extends Fields>(action: ServerAction<I, O>, ...[given]: Arguments<I>): Promise<Values<O>> {
  return call(action, ...([given, { timeoutSeconds: 20 }] as unknown as Arguments<I>));
}
