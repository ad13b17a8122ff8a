import { clientKind } from './clientKind';
import { withToken } from './GetToken';
import { LocalLoginDetails } from './localTables';

/** What calls say of this phone and its member by themselves. */
export const whatIsKnown = { client: clientKind, callerId: async () => (await LocalLoginDetails.first()).userID, withToken };
