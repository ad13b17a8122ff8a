import { CreateEventGallery } from '../Gm_MediaAndGalleryManagement_IS/gallery';
import { serverAction } from '../runtime/calls/serverAction';
import { accessToken, clientName, ofCaller } from '../runtime/records/known';
import { text } from '../runtime/records/record';

export const Get_Event = serverAction(
  'Gm_Gallery_MCS',
  'Get_Event',
  { source: clientName, userid: ofCaller(text), Authorization: accessToken },
  { Response: CreateEventGallery },
);
