import { AllGroupListItem } from '../Gm_Networking_IS/groups';
import { localTable } from '../runtime/database/localTable';
import type { SyncUnit } from '../runtime/database/syncUnits';
import { boolean, type Fields, integer, long, picture, record, text } from '../runtime/records/record';

const table = <const Name extends string, F extends Fields>(name: Name, SyncUnit: SyncUnit, fields: F) =>
  localTable('0di', record(name, fields), { SyncUnit, ofMember: true });

const connection = {
  Id: long,
  Fname: text,
  Lname: text,
  UserID: long,
  SchoolName: text,
  CityName: text,
  CountryName: text,
  Title: text,
  BadgeURL: text,
};
const { IsBlocked1, ...group } = AllGroupListItem.fields;

export const LocalCloseNetwork = table('LocalCloseNetwork', 'CloseNetwork', { ...connection, IMG: picture });
/** Newest first. */
export const LocalRecentConnection = table('LocalRecentConnection', 'RecentConnection', {
  ...connection,
  IMGURL: picture,
  DOB: text,
  /** The signed-in member may write to this member. */
  CanChat: boolean,
});
/** The first page of all groups. */
export const LocalAllGroups = table('LocalAllGroups', 'HomeGroup', { Id: long, ...group });
export const LocalSyncNetworkCount = table('LocalSyncNetworkCount', 'NetworkCount', {
  Id: long,
  CloseNetworkCount: integer,
  SchoolNetworkCount: integer,
  WiderNetworkCount: integer,
});
