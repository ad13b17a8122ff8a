import * as comments from '../Gm_Feeds_IS/comments';
import * as notifications from '../Gm_Feeds_IS/notifications';
import * as posts from '../Gm_Feeds_IS/posts';
import { LocalLoginDetails } from '../Gm_Profile_MCS/localTables';
import { held } from '../runtime/records/held';

/** The types in which this module holds structures. */
export const types = held({ ...posts, ...comments, ...notifications, LocalLoginDetails: LocalLoginDetails.row });
