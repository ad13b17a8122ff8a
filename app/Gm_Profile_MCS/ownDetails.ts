import type { UserDetailItem } from '../Gm_Profile_IS/profile';
import type { RowOf } from '../runtime/database/localTable';
import type { Value } from '../runtime/records/record';
import type { LocalLoginDetails } from './localTables';

/** The details of the signed-in member that screens need often, taken from the server's record. */
export const ownDetails = (member: Value<typeof UserDetailItem>) =>
  ({
    fname: member.FName,
    lname: member.LName,
    schoolname: member.SCHOOLNAME,
    usertitle: member.Title,
    profilepic: member.IMAGEBINARY,
    profileimgID: member.ImgID,
    batchID: member.LBatchID,
    SchoolId: member.LSchoolID,
    DOB: member.DOB,
    cityID: Number(member.CityID) || 0,
    countryID: member.CountryID,
    cityname: member.CITYNAME,
    countryname: member.CountryName,
    batchname: member.BatchName,
  }) satisfies Partial<RowOf<typeof LocalLoginDetails>>;
