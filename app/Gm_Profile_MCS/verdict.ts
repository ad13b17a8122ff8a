import { queryOptions, useQuery } from '@tanstack/react-query';
import { ResponseItem } from '../Gm_Profile_IS/profile';
import { ask } from '../runtime/calls/call';
import { questions } from '../runtime/questions/asking';
import { queryClient } from '../runtime/questions/queries';
import type { Value } from '../runtime/records/record';
import * as server from './serverActions';

/** What the server makes of the signed-in member: how complete the profile is, what to prompt for, and who is blocked. */
export async function GetProfileComplet(): Promise<Value<typeof ResponseItem>> {
  return (await ask(server.GetProfileComplet)).Response[0] ?? ResponseItem.make();
}

/** Part of the unit that copies the profile: the home screen, which needs both, asks once. */
const verdict = queryOptions({
  queryKey: [questions, 'Profile', 'verdict'],
  queryFn: GetProfileComplet,
  // Each visit asks anew and never shows what an earlier one was told.
  gcTime: 0,
});

export const askVerdict = () => queryClient.fetchQuery(verdict);

/** Nobody waits for it. */
export const useVerdict = (userID: number) => useQuery({ ...verdict, enabled: userID !== 0 }).data;
