import { clientKind } from './clientKind';
import { withToken } from './GetToken';
import { LocalLoginDetails } from './localTables';

/** What every call can fill in by itself about this phone and its member. */
export const whatIsKnown = { client: clientKind, callerId: async () => (await LocalLoginDetails.first()).userID, withToken };
