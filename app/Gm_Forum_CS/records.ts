import { boolean, integer, record, text } from '../runtime/records/record';

const entry = { Id: integer, Label: text, Order: integer, Is_Active: boolean };

/** What a post can be about. */
export const CategoryRec = record('Category', entry);

/** To whom a post can go. */
export const NetworkTypesRec = record('NetworkTypes', entry);
