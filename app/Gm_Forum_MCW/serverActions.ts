import { CategoryRec, NetworkTypesRec } from '../Gm_Forum_CS/records';
import { listQuery } from '../runtime/calls/serverAction';
import { wrapperOf } from '../runtime/records/held';

const form = 'Gm_Forum_MCW/UIFlow/CreateForum';

export const GetCategories = listQuery(form, 'GetCategories', wrapperOf(CategoryRec));
export const GetNetworkTypes = listQuery(form, 'GetNetworkTypes', wrapperOf(NetworkTypesRec));
