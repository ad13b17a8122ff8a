import { PostCreateMentorReqRequest } from '../../Gm_Mentoring_IS/mentoring';
import type { ChosenDocument } from '../../ui/chooseDocument';
import { DocumentField } from '../../ui/DocumentField';

interface DocumentsProps {
  documents: ChosenDocument[];
  /** How many have gone out, with the share of the one on its way; nothing while none is. */
  sent?: number;
  onChange(documents: ChosenDocument[]): void;
}

/** A field for each document, and one for the next. */
export function Documents({ documents, sent, onChange }: DocumentsProps) {
  const fields = documents.length < PostCreateMentorReqRequest.fields.Files.most ? [...documents, { FileName: '', Base64: '' }] : documents;
  return fields.map(({ FileName }, place) => (
    <DocumentField
      key={place}
      label={FileName ? `Document ${place + 1}` : place ? 'Another document (optional)' : 'A certificate or a letter (optional)'}
      FileName={FileName}
      progress={FileName && sent !== undefined ? Math.min(Math.max(sent - place, 0), 1) : undefined}
      onChange={(chosen) => onChange(documents.toSpliced(place, 1, ...(chosen.FileName ? [chosen] : [])))}
    />
  ));
}
