import { localTable } from '../database/localTable';
import { boolean, dateTime, long, record, text } from '../records/record';

/** What the member has decided and the server has not answered yet. It stays on the phone until then, also when the app is closed. */
export const Deed = localTable(
  'run',
  record('Deed', {
    Id: long,
    /** By which the server does it once, however often it is told. */
    DeedID: text,
    /** Of one lane, each goes out when the one before it has its answer. */
    Lane: text,
    Endpoint: text,
    Given: text,
    DecidedOn: dateTime,
    /** How its member calls it, where he is to hear what has become of it, such as "Your post". */
    Subject: text,
    /** The draft that it was written in, which goes once the deed is done. */
    Draft: text,
    /** Stands in a list of its own kind, where its member decides what becomes of it when the server refuses it. */
    IsListed: boolean,
    /** Why it could not be sent; the empty text while it is on its way. */
    Fault: text,
    /** The server said no, so only the member tries again. */
    IsRefused: boolean,
  }),
  { ofMember: true },
);
