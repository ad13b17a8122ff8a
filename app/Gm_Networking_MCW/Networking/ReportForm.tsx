/*
 * Asks for a reason and an optional description, and hands the report to whatever send the caller
 * supplies, so one form serves different subjects. The reasons come from a question that may still
 * be loading, and the form's first value depends on them.
 */
import { ReportUserByUser } from '../../Gm_Networking_IS/reports';
import { type Report, reportReasons } from '../../Gm_Networking_MCS/reports';
import { SelectGradum } from '../../NativeSelect/SelectGradum';
import type { DeedOptions } from '../../runtime/deeds/deeds';
import { useAnswer } from '../../runtime/questions/answer';
import { listIn } from '../../runtime/questions/listState';
import { showFeedback } from '../../runtime/screens/feedback';
import { Form } from '../../ui/forms/Form';
import { MissingLists } from '../../ui/forms/MissingLists';
import { optionsOf } from '../../ui/forms/options';
import { TextArea } from '../../ui/forms/TextArea';
import { useForm } from '../../ui/forms/useForm';
import { BottomSheet } from '../../ui/sheets/BottomSheet';

interface ReportFormProps {
  /** The reported item, such as "post 7". Each subject has its own draft. */
  subject: string;
  /** The name of the person or thing reported. */
  name: string;
  /**
   * The deed has to be passed on to the request, since it carries the options that the form adds.
   */
  send(report: Report, deed: DeedOptions): Promise<void>;
  ClosePopup(): void;
  ReportSuccessEvent?(): void;
}

export function ReportForm({ subject, name, send, ClosePopup, ReportSuccessEvent }: ReportFormProps) {
  // ReasonID is renamed to Id, the key by which the first reason is picked below.
  const reasons = listIn(useAnswer(reportReasons), (known) => known.map(({ ReasonID: Id, Reason }) => ({ Id, Reason })));
  // The first reason is the starting choice once the list is ready, which counts on a ready list
  // having at least one row. Until then the value is 0.
  const form = useForm({
    draft: `report of ${subject}`,
    request: ReportUserByUser,
    values: { ReasonID: reasons.is === 'ready' ? reasons.rows[0]!.Id : 0, ReasonDescp: '' },
    // An empty string means no error. A ReasonID of 0 is refused, so a report can't go out before
    // there is a reason.
    check: ({ ReasonID }) => ({ ReasonID: ReasonID ? '' : 'Choose a reason.' }),
    // The subject comes after the spread, so it replaces one already in deed.
    send: (report, { deed }) => send(report, { ...deed, subject: 'Your report' }),
    sent() {
      ClosePopup();
      showFeedback('success', "Thank you. We'll look into it.");
      ReportSuccessEvent?.();
    },
  });
  return (
    <BottomSheet title={`Report ${name}`} onClose={ClosePopup}>
      <Form form={form} submit="Report">
        <MissingLists lists={[reasons]} />
        <SelectGradum label="Reason" Options={optionsOf(reasons, ({ Reason }) => Reason)} {...form.choice('ReasonID')} />
        <TextArea label="What happened? (optional)" rows={4} {...form.field('ReasonDescp')} />
      </Form>
    </BottomSheet>
  );
}
