import { boolean, list, long, lowerFirst, picture, record, text } from '../runtime/records/record';
import { outcome } from '../runtime/records/reply';
import { replyOf } from '../runtime/records/replyRecords';

export const FileItem = record('FileItem', { Filename: text, Fileurl: picture }, lowerFirst);

/** An album. Dates are written like "2026-10-03". `Enddate` is empty if the event took one day. */
export const EventGalleryListItem = record(
  'EventGalleryListItem',
  { Evntid: long, Eventname: text, Startdate: text, Enddate: text, Venue: text, Files: list(FileItem) },
  lowerFirst,
);

export const Datum = record('Datum', { EventGalleryList: list(EventGalleryListItem) });
export const Result = record('Result', { ...outcome, Imageid: long, Data: Datum, IschangePwd: boolean }, lowerFirst);
export const CreateEventGallery = replyOf('CreateEventGallery', Result);

export const DeleteGalleryFilesRequest = record('DeleteGalleryFilesRequest', { Filename: list(text), Evntid: long }, lowerFirst);
export const PostCreateEventGalleryRequest = record(
  'PostCreateEventGalleryRequest',
  { Eventname: text, Startdate: text, Enddate: text, Venue: text, Createdby: long },
  lowerFirst,
);
