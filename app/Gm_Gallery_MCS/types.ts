import { CreateEventGallery, Datum, EventGalleryListItem, FileItem, Result } from '../Gm_MediaAndGalleryManagement_IS/gallery';
import { held } from '../runtime/records/held';

/** The types in which this module holds structures. */
export const types = held({ FileItem, EventGalleryListItem, CreateEventGallery, Result, Datum });
