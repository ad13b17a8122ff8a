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

/** Stored under the sync unit that copies the profile. The home screen needs both, and asks once. */
const verdict = queryOptions({
  queryKey: [questions, 'Profile', 'verdict'],
  queryFn: GetProfileComplet,
  // Every visit asks again, and never shows an earlier answer.
  gcTime: 0,
});

export const askVerdict = () => queryClient.fetchQuery(verdict);

/** Loads in the background; no screen waits for it. */
export const useVerdict = (userID: number) => useQuery({ ...verdict, enabled: userID !== 0 }).data;
