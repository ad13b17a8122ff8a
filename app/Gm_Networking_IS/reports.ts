import { ofCaller } from '../runtime/records/known';
import { boolean, dateTime, list, long, lowerFirst, record, text } from '../runtime/records/record';
import { replyOf, resultOf } from '../runtime/records/replyRecords';
import { paragraph } from '../runtime/records/sizes';

export const ReasonMasterListItem = record('ReasonMasterListItem', { ReasonID: long, Reason: text, IsActive: boolean, CreatedOn: dateTime });
export const Datum12 = record('Datum12', { ReasonMasterList: list(ReasonMasterListItem) });
export const Result13 = resultOf('Result13', Datum12);
export const GetGETReasonMasterResponse = replyOf('GetGETReasonMasterResponse', Result13);

/** A report about a member or a group; the id of the other is 0. */
export const ReportUserByUser = record(
  'ReportUserByUser',
  { Reporteduserid: long, ReasonID: long, ReasonDescp: paragraph, ReportedBy: ofCaller(long), Reportedgroupid: long },
  lowerFirst,
);
