import { listQuery } from '../runtime/calls/serverAction';
import { types } from './types';

const form = 'Gm_Forum_MCW/UIFlow/CreateForum';

export const GetCategories = listQuery(form, 'GetCategories', types.CategoryRecord);
export const GetNetworkTypes = listQuery(form, 'GetNetworkTypes', types.NetworkTypesRecord);
