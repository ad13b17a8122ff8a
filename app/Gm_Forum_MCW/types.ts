import { CategoryRec, NetworkTypesRec } from '../Gm_Forum_CS/records';
import { held } from '../runtime/records/held';

/** The types in which this module holds structures. */
export const types = held({ Category: CategoryRec, NetworkTypes: NetworkTypesRec });
