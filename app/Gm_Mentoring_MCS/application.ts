import { UserMentorStatusItem } from '../Gm_Mentoring_IS/mentoring';
import { MultipartUpload } from '../Gm_Profile_MCS/serverActions';
import { type CallOptions, call } from '../runtime/calls/call';
import { isLost, readSession } from '../runtime/calls/serverCall';
import { type DeedOptions, perform } from '../runtime/deeds/deeds';
import { setAnswer } from '../runtime/questions/answer';
import { Refused } from '../runtime/records/reply';
import { mentorStatus } from './mentoring';
import { CreateMentorRequest, GETUploadURL } from './serverActions';
import { subjectsToText } from './subjects';

interface Document {
  FileName: string;
  Base64: string;
}

interface Application {
  Mentorphone: string;
  Summary: string;
  subjects: string[];
  documents: Document[];
}

/** Where and when each document was uploaded. On a retry, only the missing documents are uploaded. */
const arrived = new WeakMap<Document, { URL: string; at: number }>();
/** After this time, documents are uploaded again: the server deletes them if no application has followed within a day. */
const hoursKept = 12;

async function sendDocument(document: Document, options: CallOptions): Promise<string> {
  const known = arrived.get(document);
  if (known && Date.now() - known.at < hoursKept * 3_600_000) return known.URL;
  const { FileName, Base64 } = document;
  try {
    const { URL } = await call(GETUploadURL, {}, { signal: options.signal });
    await call(MultipartUpload, { UploadURL: URL, FileName, File: Base64 }, options);
    arrived.set(document, { URL, at: Date.now() });
    return URL;
  } catch (error) {
    // The member may have left the form, which cancels the upload. They must not take the application for sent. If they have been logged out,
    // the login page says so instead.
    const hasLeft = options.signal?.aborted && (await readSession());
    throw isLost(error) || hasLeft ? new Refused(`“${FileName}” couldn't be uploaded, so your application hasn't been sent. Please try again.`) : error;
  }
}

/** Uploads all documents, then applies to become a mentor. `onProgress` gets the number of uploaded documents, plus the share of the current one. */
export async function BecomeMentor(
  { Mentorphone, Summary, subjects, documents }: Application,
  { signal, onProgress }: CallOptions,
  deed: DeedOptions,
): Promise<void> {
  const Files: string[] = [];
  for (const document of documents) Files.push(await sendDocument(document, { signal, onProgress: (share) => onProgress?.(Files.length + share) }));
  const Request = { Mentorphone, Summary, Expertises: subjectsToText(subjects), Files };
  await perform(CreateMentorRequest, { Request }, { ...deed, subject: 'Your application' });
  await setAnswer(mentorStatus, { ...UserMentorStatusItem.make(), ISPENDING: true });
}
