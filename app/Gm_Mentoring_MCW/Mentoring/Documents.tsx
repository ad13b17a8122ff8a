import { PostCreateMentorReqRequest } from '../../Gm_Mentoring_IS/mentoring';
import { DocumentField } from '../../ui/forms/DocumentField';
import type { ChosenDocument } from '../../ui/forms/readDocument';
import type { Hold } from '../../ui/forms/useForm';

interface DocumentsProps {
  documents: ChosenDocument[];
  /** The number of uploaded documents, plus the share of the current one; `undefined` while none is being sent. */
  sent?: number;
  hold: Hold;
  /** A document without a name removes the one at that position. */
  onChange(place: number, chosen: ChosenDocument): void;
}

/** A field for each document, and an empty one to add another. */
export function Documents({ documents, sent, hold, onChange }: DocumentsProps) {
  const fields = documents.length < PostCreateMentorReqRequest.fields.Files.most ? [...documents, { FileName: '', Base64: '' }] : documents;
  return fields.map(({ FileName }, place) => (
    <DocumentField
      key={place}
      label={FileName ? `Document ${place + 1}` : place ? 'Another document (optional)' : 'A certificate or a letter (optional)'}
      FileName={FileName}
      progress={FileName && sent !== undefined ? Math.min(Math.max(sent - place, 0), 1) : undefined}
      hold={hold}
      onChange={(chosen) => onChange(place, chosen)}
    />
  ));
}
