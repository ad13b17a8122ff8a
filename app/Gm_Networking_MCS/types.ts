import * as groups from '../Gm_Networking_IS/groups';
import * as members from '../Gm_Networking_IS/members';
import * as posts from '../Gm_Networking_IS/posts';
import * as reports from '../Gm_Networking_IS/reports';
import { EmpStatusListItem } from '../Gm_Profile_IS/masters';
import * as profile from '../Gm_Profile_IS/profile';
import { LocalLoginDetails } from '../Gm_Profile_MCS/localTables';
import { held, rowsOf } from '../runtime/records/held';
import { binary, list, long, record, text } from '../runtime/records/record';
import * as localTables from './localTables';

const TextTextTextTextBinaryDataRecord = record('TextTextTextTextBinaryDataRecord', {
  Fname: text,
  Lname: text,
  SchoolName: text,
  UserName: text,
  ProfilePic: binary,
});

/** The types in which this module holds structures. */
export const types = {
  ...held({
    ...profile,
    ...members,
    ...groups,
    ...posts,
    ...reports,
    ...rowsOf({ ...localTables, LocalLoginDetails }),
    EmpStatusListItem,
    SearchUserDetails: record('SearchUserDetails', { UserDetails: TextTextTextTextBinaryDataRecord }),
    // The parts of a member's profile stand between those of the networks.
    Datum9: profile.Datum8,
    Datum10: groups.Datum9,
    Datum11: members.Datum10,
    Datum12: groups.Datum11,
    Datum13: reports.Datum12,
    Datum14: groups.Datum13,
    Datum15: groups.Datum14,
    Datum16: posts.Datum15,
    Datum17: members.Datum16,
    Datum18: groups.Datum17,
    Datum19: groups.Datum18,
    Result9: profile.Result5,
    Result10: groups.Result9,
    Result11: members.Result10,
    Result12: groups.Result11,
    Result13: groups.Result12,
    Result14: reports.Result13,
    Result15: groups.Result14,
    Result16: groups.Result15,
    Result17: posts.Result16,
    Result18: members.Result17,
    Result19: groups.Result18,
    Result20: groups.Result19,
  }),
  TextTextTextTextBinaryDataRecordList: list(TextTextTextTextBinaryDataRecord),
  LongIntegerList: list(long),
};
