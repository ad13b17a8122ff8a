import { ReasonMasterListItem } from '../Gm_Networking_IS/reports';
import { ask, call } from '../runtime/calls/call';
import type { Question } from '../runtime/questions/answer';
import { list, type Value } from '../runtime/records/record';
import * as server from './serverActions';

/** The reason, and the reporter's own words. */
export interface Report {
  ReasonID: number;
  ReasonDescp: string;
}

export async function ReportReasonList(): Promise<Value<typeof ReasonMasterListItem>[]> {
  return (await ask(server.ReportReasonList)).ReasonMasterList;
}

export async function ReportUser(Reporteduserid: number, report: Report): Promise<void> {
  await call(server.ReportUser, { Request: { ...report, Reporteduserid, Reportedgroupid: 0 } });
}

export async function ReportGroup(Reportedgroupid: number, report: Report): Promise<void> {
  await call(server.ReportGroup, { Request: { ...report, Reportedgroupid, Reporteduserid: 0 } });
}

export const reportReasons: Question<Value<typeof ReasonMasterListItem>[]> = {
  name: 'report reasons',
  kind: list(ReasonMasterListItem),
  ask: ReportReasonList,
};
