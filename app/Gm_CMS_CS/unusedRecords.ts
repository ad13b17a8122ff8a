import { binary, boolean, integer, long, mandatory, record, text } from '../runtime/record';

// The content store has these too; nothing on the phone fills or reads them.

export const CMS = record('CMS', { Id: mandatory(integer), Label: mandatory(text), Order: mandatory(integer), Is_Active: mandatory(boolean) });
export const NewsLetterUploadImagesData = record('NewsLetterUploadImagesData', { Id: long, Thumbnail: binary, Banner: binary });
