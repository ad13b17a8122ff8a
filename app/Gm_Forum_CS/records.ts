import { boolean, integer, record, text } from '../runtime/records/record';

const entry = { Id: integer, Label: text, Order: integer, Is_Active: boolean };

/** What a post can be about. */
export const CategoryRec = record('Category', entry);

/** The possible audiences of a post. */
export const NetworkTypesRec = record('NetworkTypes', entry);
