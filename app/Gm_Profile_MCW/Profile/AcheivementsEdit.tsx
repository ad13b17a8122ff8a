import { useState } from 'react';
import type { UserAwardItem } from '../../Gm_Profile_IS/profile';
import { LocalProfileCertificate } from '../../Gm_Profile_MCS/localTables';
import { AddAwardCertificate } from '../../Gm_Profile_MCS/profile';
import { SelectGradum } from '../../NativeSelect/SelectGradum';
import { useStoredList } from '../../runtime/questions/storedList';
import type { Value } from '../../runtime/records/record';
import { Checkbox } from '../../ui/forms/Checkbox';
import { DocumentField } from '../../ui/forms/DocumentField';
import { TextField } from '../../ui/forms/Field';
import { Form } from '../../ui/forms/Form';
import { useForm } from '../../ui/forms/useForm';

const kinds = [
  { Code: '', Value: 'Choose Achievement Type' },
  { Code: 'Award', Value: 'Award' },
  { Code: 'Certification', Value: 'Certification' },
];

interface AcheivementsEditProps {
  /** The certificate to edit; an id of 0 for a new achievement. */
  CertificateResult: Value<typeof UserAwardItem>;
  NavigateBack(): Promise<void>;
}

/** The form for an award or a certificate, with its document. */
export function AcheivementsEdit({ CertificateResult, NavigateBack }: AcheivementsEditProps) {
  const { Id: ID } = CertificateResult;
  // The member may have opened it while an earlier change was still being sent.
  const stored = useStoredList(LocalProfileCertificate, { where: { Id: ID } });
  const { Title, Issue_by, RecivedDate, Is_Expiry_Credntial, Valid_From, Valid_To, FileName } = stored.is === 'ready' ? stored.rows[0]! : CertificateResult;
  const [progress, setProgress] = useState<number>();
  const form = useForm({
    draft: `achievement ${ID}`,
    values: { Achivement_Type: ID ? 'Certification' : '', Title, Issue_by, RecivedDate, Is_Expiry_Credntial, Valid_From, Valid_To, FileName, Base64: '' },
    check: ({ Achivement_Type, Title, Is_Expiry_Credntial, Valid_From, Valid_To }) => ({
      Achivement_Type: Achivement_Type ? '' : 'Choose an award or a certificate.',
      Title: Title.trim() ? '' : 'Enter the title.',
      Valid_To: Is_Expiry_Credntial && Valid_To && Valid_To < Valid_From ? "The last day can't come before the first." : '',
    }),
    async send(given, { changed, deed }) {
      const isAward = given.Achivement_Type === 'Award';
      const lasting = isAward || !given.Is_Expiry_Credntial ? { Is_Expiry_Credntial: false, Valid_From: '', Valid_To: '' } : {};
      const onProgress = given.Base64 ? setProgress : undefined;
      try {
        await AddAwardCertificate(isAward, { ID, Base64: '', ...(ID ? changed : given), ...lasting, Mimetype: '' }, { ...deed, onProgress });
      } finally {
        setProgress(undefined);
      }
    },
    sent: NavigateBack,
  });
  const isCertificate = form.values.Achivement_Type === 'Certification';

  return (
    <Form form={form} submit="Save">
      {!ID && <SelectGradum label="Achievement" Options={kinds} {...form.choice('Achivement_Type')} />}
      <TextField label="Title" {...form.field('Title')} />
      <TextField label="Given by (optional)" {...form.field('Issue_by')} />
      <TextField label="Date (optional)" {...form.date('RecivedDate')} />
      {isCertificate && <Checkbox {...form.tick('Is_Expiry_Credntial')}>It has an expiry date</Checkbox>}
      {isCertificate && form.values.Is_Expiry_Credntial && (
        <>
          <TextField label="Valid from" {...form.date('Valid_From')} />
          <TextField label="Valid until" {...form.date('Valid_To')} />
        </>
      )}
      <DocumentField label="Document (optional)" FileName={form.values.FileName} progress={progress} hold={form.hold} onChange={form.change} />
    </Form>
  );
}
