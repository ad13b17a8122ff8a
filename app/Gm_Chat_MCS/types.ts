import * as chats from '../Gm_Chat_IS/chats';
import { held } from '../runtime/records/held';

/** The types in which this module holds structures. */
export const types = held(chats);
