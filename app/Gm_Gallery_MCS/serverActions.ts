import { CreateEventGallery } from '../Gm_MediaAndGalleryManagement_IS/gallery';
import { text } from '../runtime/record';
import { serverAction } from '../runtime/serverAction';

export const Get_Event = serverAction('Gm_Gallery_MCS', 'Get_Event', { source: text, userid: text, Authorization: text }, { Response: CreateEventGallery });
