import { CreateEventGallery } from '../Gm_MediaAndGalleryManagement_IS/gallery';
import { serverAction } from '../runtime/calls/serverAction';
import { text } from '../runtime/records/record';

export const Get_Event = serverAction('Gm_Gallery_MCS', 'Get_Event', { source: text, userid: text, Authorization: text }, { Response: CreateEventGallery });
