import { type AnyRecord, type Fields, type Given, integer, type Kind, list, long, type RecordKind, record, type Values, WrongValue } from '../records/record';
import { CallFailed, type CallOptions, callServer, type RequestEnvelope } from './serverCall';

const defaultTimeout = 10;

/** Timeouts in seconds, for modules that don't use the default. */
const timeouts: Record<string, number> = {
  Gradum: 500,
  Gm_Profile_MCW: 500,
  Gm_Mentoring_MCW: 500,
  Gm_Profile_MCS: 120,
  Gm_Networking_MCS: 120,
  Gm_Networking_MCW: 120,
  Gm_Events_MCS: 120,
  Gm_Feeds_MCS: 80,
  Gm_Feeds_MCW: 80,
};

type Inputs<I extends Fields> = keyof I extends never ? [] : [inputs: Values<I>];

interface Answer<O extends Fields> {
  outputs: Values<O>;
  mark?: string;
}

export interface ServerAction<I extends Fields, O extends Fields> {
  (...inputs: Inputs<I>): Promise<Values<O>>;
  /** The same call, with options. */
  send(inputs: Values<I>, options: Partial<CallOptions> & Pick<RequestEnvelope, 'deed'>): Promise<Values<O>>;
  /** Sends a query that may have been sent before. Returns `undefined` if the answer with the mark `known` is still valid. */
  ask(inputs: Values<I>, known: string, options: Partial<CallOptions>): Promise<Answer<O> | undefined>;
  readonly endpoint: string;
  readonly inputs: RecordKind<string, I>;
  readonly outputs: RecordKind<string, O>;
  readonly timeoutSeconds: number;
  /** Identifies the interface. Actions with the same name, inputs and outputs share it, whatever module they are in. */
  version(): string;
}

/** An action of a module ('Gm_Profile_MCS'), or of a single screen or block ('Gradum/Common/Splash'). */
export function serverAction<I extends Fields, O extends Fields>(owner: string, name: string, inputs: I, outputs: O): ServerAction<I, O> {
  return proxy(`screenservices/${owner}/Action${name}`, owner, record(name, inputs), record(name, outputs));
}

/** Writes one row of an entity on the server, and returns its id. */
export function entityAction<E extends AnyRecord>(module: string, name: string, entity: E) {
  const source = record('Source', { [entity.name]: entity } as { [Name in E['name']]: E });
  return proxy(`screenservices/${module}/ss${name}`, module, record(name, { Source: source }), record(name, { Id: long }));
}

/** A page of rows for a single screen or block, sorted by the server. */
export function listQuery<Row>(owner: string, name: string, row: Kind<Row>) {
  const page = { MaxRecords: integer, StartIndex: integer };
  return proxy(`screenservices/${owner}/ScreenDataSet${name}`, owner, record(name, page), record(name, { List: list(row) }));
}

const declared = new Map<string, ServerAction<Fields, Fields>>();

/** `undefined` if the action's module hasn't been loaded. */
export const actionAt = (endpoint: string) => declared.get(endpoint);

function proxy<I extends Fields, O extends Fields>(
  endpoint: string,
  owner: string,
  inputs: RecordKind<string, I>,
  outputs: RecordKind<string, O>,
): ServerAction<I, O> {
  const timeoutSeconds = timeouts[owner.split('/')[0]!] ?? defaultTimeout;
  let knownVersion: string | undefined;
  const version = () => {
    knownVersion ??= interfaceVersion(inputs.signature + outputs.signature);
    return knownVersion;
  };
  const sendTyped = async (given: Values<I>, { deed, known, ...options }: Partial<CallOptions & RequestEnvelope>): Promise<Answer<O> | undefined> => {
    const request = { version: version(), inputs: inputs.write(given as Given<Values<I>>), deed, known };
    const answer = await callServer(endpoint, request, { timeoutSeconds, ...options });
    try {
      return answer && { mark: answer.mark, outputs: outputs.read(answer.outputs, inputs.name) };
    } catch (error) {
      throw error instanceof WrongValue ? new CallFailed('server error', error.message) : error;
    }
  };
  const send: ServerAction<I, O>['send'] = async (given, options) => (await sendTyped(given, options))!.outputs;
  const ask: ServerAction<I, O>['ask'] = (given, known, options) => sendTyped(given, { ...options, known });
  const call = (...[given]: Inputs<I>) => send(given ?? ({} as Values<I>), {});
  const action = Object.assign(call, { send, ask, endpoint, inputs, outputs, timeoutSeconds, version });
  declared.set(endpoint, action as unknown as ServerAction<Fields, Fields>);
  return action;
}

const fnvPrime = (1n << 88n) + 0x13bn;

/** 128 bits (FNV-1a) in 22 characters. */
function interfaceVersion(signature: string): string {
  let hash = 0x6c62272e07bb014262b821756295c58dn;
  for (const byte of new TextEncoder().encode(signature)) hash = BigInt.asUintN(128, (hash ^ BigInt(byte)) * fnvPrime);
  const bytes = hash.toString(16).padStart(32, '0').match(/../g)!;
  return btoa(String.fromCharCode(...bytes.map((byte) => Number.parseInt(byte, 16))))
    .slice(0, 22)
    .replaceAll('/', '_');
}
