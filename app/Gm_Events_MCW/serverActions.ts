import { Regex_Search as sameSearch } from '../Gm_Profile_MCS/serverActions';
import { serverAction } from '../runtime/calls/serverAction';

export const Regex_Search = serverAction('Gm_Events_MCW', 'Regex_Search', sameSearch.inputs.fields, sameSearch.outputs.fields);
