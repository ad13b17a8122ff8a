import { AllGroupListItem } from '../Gm_Networking_IS/groups';
import { localTable } from '../runtime/localTable';
import { binary, type Fields, integer, long, picture, record, text } from '../runtime/record';
import type { SyncUnit } from '../runtime/syncUnits';

const table = <const Name extends string, F extends Fields>(name: Name, SyncUnit: SyncUnit, fields: F) =>
  localTable('0di', record(name, fields), { SyncUnit, ofMember: true });

const connection = {
  Id: long,
  Fname: text,
  Lname: text,
  IMG: picture,
  UserID: long,
  SchoolName: text,
  CityName: text,
  CountryName: text,
  Title: text,
};
const { IsBlocked1, ...group } = AllGroupListItem.fields;

export const LocalCloseNetwork = table('LocalCloseNetwork', 'CloseNetwork', { ...connection, BadgeURL: text });
/** The newest first. */
export const LocalRecentConnection = table('LocalRecentConnection', 'RecentConnection', {
  ...connection,
  IMG: binary,
  IMGURL: text,
  DOB: text,
  BadgeURL: text,
});
/** The first page of all groups. */
export const LocalAllGroups = table('LocalAllGroups', 'HomeGroup', { Id: long, ...group });
export const LocalSyncNetworkCount = table('LocalSyncNetworkCount', 'NetworkCount', {
  Id: long,
  CloseNetworkCount: integer,
  SchoolNetworkCount: integer,
  WiderNetworkCount: integer,
});
