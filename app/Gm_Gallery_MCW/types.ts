import { CreateEventGallery, Datum, EventGalleryListItem, FileItem, Result } from '../Gm_MediaAndGalleryManagement_IS/gallery';
import { LocalLoginDetails } from '../Gm_Profile_MCS/localTables';
import { held, rowsOf } from '../runtime/records/held';
import { binary, boolean, integer, record, text } from '../runtime/records/record';

const LocalGallery = record('LocalGallery', { Id: integer, Image: binary, Events: integer });
const LocalEvents = record('LocalEvents', { Id: integer, Label: text, Order: integer, Is_Active: boolean });

/** The types in which this module holds structures. */
export const types = held({
  FileItem,
  EventGalleryListItem,
  CreateEventGallery,
  Result,
  Datum,
  LocalGallery,
  LocalEvents,
  ...rowsOf({ LocalLoginDetails }),
});
