import { queryOptions, useQuery } from '@tanstack/react-query';
import { ResponseItem } from '../Gm_Profile_IS/profile';
import { ask } from '../runtime/calls/call';
import { questions } from '../runtime/questions/asking';
import { queryClient } from '../runtime/questions/queries';
import type { Value } from '../runtime/records/record';
import * as server from './serverActions';

/** What the server says about the signed-in member: how complete the profile is, which prompts to show, and whether the member is blocked. */
export async function GetProfileComplet(): Promise<Value<typeof ResponseItem>> {
  return (await ask(server.GetProfileComplet)).Response[0] ?? ResponseItem.make();
}

/** The key begins with that of the sync unit `Profile`, so that both are refreshed together. The unit and the home screen share one request. */
const verdict = queryOptions({
  queryKey: [questions, 'Profile', 'verdict'],
  queryFn: GetProfileComplet,
  // Every visit asks again, and never shows an earlier answer.
  gcTime: 0,
});

export async function askVerdict(): Promise<Value<typeof ResponseItem>> {
  // If the home screen isn't open, nothing else repeats an earlier request, which may never finish.
  await queryClient.cancelQueries({ queryKey: verdict.queryKey, type: 'inactive' });
  return queryClient.fetchQuery(verdict);
}

/** `undefined` for guests, and until the server has answered. */
export const useVerdict = (userID: number) => useQuery({ ...verdict, enabled: userID !== 0 }).data;
