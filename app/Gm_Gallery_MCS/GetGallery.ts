import { EventGalleryListItem } from '../Gm_MediaAndGalleryManagement_IS/gallery';
import { ask } from '../runtime/calls/call';
import type { Question } from '../runtime/questions/answer';
import { list, type Value } from '../runtime/records/record';
import { Get_Event } from './serverActions';

export type Album = Value<typeof EventGalleryListItem>;

/** Albums with pictures of events, newest first. All members see the same ones. */
export async function GetGallery(): Promise<Album[]> {
  return (await ask(Get_Event)).EventGalleryList;
}

export const albums: Question<Album[]> = { name: 'albums', kind: list(EventGalleryListItem), ask: GetGallery };
