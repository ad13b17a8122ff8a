import { long, picture, text } from '../runtime/records/record';

/** Who wrote a post or a comment, as the reader may see him. */
export const author = { CreatedBy: long, FName: text, LName: text, SchoolName: text, IMAGEBINARY: picture, BadgeURL: picture };
