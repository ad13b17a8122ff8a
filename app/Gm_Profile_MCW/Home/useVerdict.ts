import { useQuery } from '@tanstack/react-query';
import type { ResponseItem } from '../../Gm_Profile_IS/profile';
import { GetProfileComplet } from '../../Gm_Profile_MCS/profile';
import type { Value } from '../../runtime/records/record';

/** What the server makes of the member: whom to prompt for what, and who is blocked. Nobody waits for it. */
export function useVerdict(userID: number): Value<typeof ResponseItem> | undefined {
  return useQuery({
    queryKey: ['GetProfileComplet', userID],
    queryFn: GetProfileComplet,
    enabled: userID !== 0,
    // Each visit asks anew and never shows what an earlier one was told.
    gcTime: 0,
  }).data;
}
