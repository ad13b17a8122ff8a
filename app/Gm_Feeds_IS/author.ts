import { long, picture, text } from '../runtime/records/record';

/** The author of a post or comment, as far as the reader may see them. */
export const author = { CreatedBy: long, FName: text, LName: text, SchoolName: text, IMAGEBINARY: picture, BadgeURL: picture };
