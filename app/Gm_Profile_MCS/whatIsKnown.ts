import { clientKind } from './clientKind';
import { withToken } from './GetToken';
import { LocalLoginDetails } from './localTables';

/** Values that are filled in for every call to the server, so that callers needn't pass them. */
export const whatIsKnown = { client: clientKind, callerId: async () => (await LocalLoginDetails.first()).userID, withToken };
