import { ReasonMasterListItem } from '../Gm_Networking_IS/reports';
import { ask } from '../runtime/calls/call';
import { type DeedOptions, perform } from '../runtime/deeds/deeds';
import type { Question } from '../runtime/questions/answer';
import { list, type Value } from '../runtime/records/record';
import * as server from './serverActions';

/** The chosen reason, and what the member wrote. */
export interface Report {
  ReasonID: number;
  ReasonDescp: string;
}

export async function ReportReasonList(): Promise<Value<typeof ReasonMasterListItem>[]> {
  return (await ask(server.ReportReasonList)).ReasonMasterList;
}

export async function ReportUser(Reporteduserid: number, report: Report, deed: DeedOptions): Promise<void> {
  await perform(server.ReportUser, { Request: { ...report, Reporteduserid, Reportedgroupid: 0 } }, deed);
}

export async function ReportGroup(Reportedgroupid: number, report: Report, deed: DeedOptions): Promise<void> {
  await perform(server.ReportGroup, { Request: { ...report, Reportedgroupid, Reporteduserid: 0 } }, deed);
}

export const reportReasons: Question<Value<typeof ReasonMasterListItem>[]> = {
  name: 'report reasons',
  kind: list(ReasonMasterListItem),
  ask: ReportReasonList,
};
