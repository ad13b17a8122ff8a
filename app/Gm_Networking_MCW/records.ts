import { FrndReqsListItem } from '../Gm_Networking_IS/members';
import { boolean, record, withDefault } from '../runtime/records/record';

const { DOB, Title, ...person } = FrndReqsListItem.fields;

/** A close member whom the group form offers. */
export const FrndReqsListItem_Local = record('FrndReqsListItem_Local', { ...person, IsChecked: boolean });

/** Which tab of the member search is chosen. */
export const SearchTabValidation = record('SearchTabValidation', {
  SchoolTab: boolean,
  AllTab: withDefault(boolean, true),
  NetworkTab: boolean,
  GroupTab: boolean,
  BatchTab: boolean,
  Location: boolean,
});
