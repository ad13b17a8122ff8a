import { AllGroupListItem } from '../Gm_Networking_IS/groups';
import { localTable } from '../runtime/localTable';
import { binary, type Fields, integer, long, record, text } from '../runtime/record';

const table = <const Name extends string, F extends Fields>(name: Name, fields: F) => localTable('0di', record(name, fields), { ofMember: true });

const connection = {
  Id: long,
  Fname: text,
  Lname: text,
  /** The address of the picture, or the empty text. */
  IMG: text,
  UserID: long,
  SchoolName: text,
  CityName: text,
  CountryName: text,
  Title: text,
};
const { IsBlocked1, ...group } = AllGroupListItem.fields;

export const LocalCloseNetwork = table('LocalCloseNetwork', { ...connection, SchoolID: long });
/** The newest first. */
export const LocalRecentConnection = table('LocalRecentConnection', { ...connection, IMG: binary, IMGURL: text, DOB: text, SchoolID: long });
/** The first page of all groups. */
export const LocalAllGroups = table('LocalAllGroups', { Id: long, ...group });
export const LocalSyncNetworkCount = table('LocalSyncNetworkCount', {
  Id: long,
  CloseNetworkCount: integer,
  SchoolNetworkCount: integer,
  WiderNetworkCount: integer,
});
