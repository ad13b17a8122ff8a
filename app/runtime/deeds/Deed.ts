import { localTable } from '../database/localTable';
import { boolean, dateTime, long, record, text } from '../records/record';

/** Something that the member has decided and the server hasn't confirmed. It is stored on the phone until then, even if the app is closed. */
export const Deed = localTable(
  'run',
  record('Deed', {
    Id: long,
    /** The same id on every attempt, so that the server does the work only once. */
    DeedID: text,
    /** Deeds in the same lane are sent one after the other. */
    Lane: text,
    Endpoint: text,
    Given: text,
    DecidedOn: dateTime,
    /** What to call it when telling the member about a late result, such as "Your post". Empty if the member isn't told. */
    Subject: text,
    /** The draft it was written in, which is deleted once the server has confirmed the deed. */
    Draft: text,
    /**
     * Shown in a list of its own kind, such as the messages of a conversation. If the server refuses it, it stays there, and the
     * member can retry or delete it.
     */
    IsListed: boolean,
    /** Why it couldn't be sent; an empty text while it is being sent. */
    Fault: text,
    /** The server has refused it, so it isn't retried automatically. */
    IsRefused: boolean,
  }),
  { ofMember: true },
);
