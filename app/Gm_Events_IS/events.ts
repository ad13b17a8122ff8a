import { ofCaller } from '../runtime/records/known';
import { boolean, dateTime, decimal, list, long, lowerFirst, picture, record, text } from '../runtime/records/record';
import { outcome } from '../runtime/records/reply';
import { replyOf } from '../runtime/records/replyRecords';
import { atMost, personalName } from '../runtime/records/sizes';

/** An event, with the caller's registration and bookmark. Times are in the event's own time zone. */
export const EventListItem = record('EventListItem', {
  EVENTID: long,
  EventName: text,
  /** The same id again. */
  EventID1: long,
  Description: text,
  EnrollTill: dateTime,
  Location: text,
  /** Both are 0 if the event isn't on the map. */
  Lat: decimal,
  Long: decimal,
  StartTime: text,
  /** Empty if the event has no fixed end. */
  EndTime: text,
  CreatedOn: dateTime,
  UpdatedOn: dateTime,
  EventTypeID: long,
  ImageBase64: text,
  CanEnroll: boolean,
  IMG: picture,
  IsSaved: boolean,
  EnrolledCount: long,
  IsEnrolled: boolean,
  /** Such as "Europe/London". */
  TimeZone: text,
  IsFull: boolean,
  IsCancelled: boolean,
});

export const Datum = record('Datum', { EventList: list(EventListItem) });
export const Result = record('Result', { ...outcome, Data: Datum, IschangePwd: boolean, Userid: text, Imageid: long }, lowerFirst);
export const GETEvents = replyOf('GETEvents', Result);

export const SaveEvents = record('SaveEvents', { EventID: long, UserID: ofCaller(long) }, lowerFirst);
export const PostRegisterEventsRequest = record(
  'PostRegisterEventsRequest',
  { EventID: long, UserID: ofCaller(long), Name: personalName, Email: text, Mobileno: atMost(30, text) },
  lowerFirst,
);

/** Filters for a search. Empty ones are ignored. */
export const EventSearch = record('EventSearch', {
  EventID: long,
  Name: text,
  IsSaved: boolean,
  IsUpcoming: boolean,
  IsPast: boolean,
  /** Only events that the caller has saved or registered for. */
  IsMine: boolean,
});
