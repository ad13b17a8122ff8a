import { changeRows } from '../runtime/changeRows';
import { logError } from '../runtime/log';
import { AcceptFriendRequest, AddCloseNetwork, BlockUser, IgnoreFriendRequest } from './members';
import { SyncNetworkCount, SyncRecentConnection } from './networkSync';
import { Person } from './people';

type Relation = Pick<Person, 'IsClose' | 'IsPending' | 'IsAsked'>;

const strangers: Relation = { IsClose: false, IsPending: false, IsAsked: false };
const connected: Relation = { ...strangers, IsClose: true };
const asked: Relation = { ...strangers, IsPending: true };

/** Every list shows at once what a tap does, and the former state when the server refuses. */
async function change({ UserID }: Person, relation: Relation | undefined, write: (UserID: number) => Promise<void>): Promise<void> {
  await changeRows(
    Person,
    (person) => (person.UserID === UserID ? relation && { ...person, ...relation } : person),
    () => write(UserID),
  );
  for (const refresh of [SyncNetworkCount, SyncRecentConnection]) refresh().catch((error) => logError('sync', error));
}

/** Asks somebody to connect; whoever has asked already is connected by that. */
export const connect = (person: Person) => change(person, person.IsAsked ? connected : asked, AddCloseNetwork);
export const accept = (person: Person) => change(person, connected, AcceptFriendRequest);
/** Withdraws or declines a request, or ends the connection. */
export const disconnect = (person: Person) => change(person, strangers, IgnoreFriendRequest);
export const block = (person: Person) => change(person, undefined, BlockUser);
