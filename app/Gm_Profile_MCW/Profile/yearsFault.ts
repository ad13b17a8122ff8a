import type { LocalEndYear, LocalStartYear } from '../../Gm_Profile_MCS/localTables';
import type { RowOf } from '../../runtime/database/localTable';
import type { ListState } from '../../runtime/questions/listState';

interface Years {
  StrtYrID: number;
  EndYrID: number;
}

/** Checks the years of a course or a job. One that is still going on needs no end year. */
export function yearsFault(
  { StrtYrID, EndYrID }: Years,
  startYears: ListState<RowOf<typeof LocalStartYear>>,
  endYears: ListState<RowOf<typeof LocalEndYear>>,
): { [Name in keyof Years]?: string } {
  if (!StrtYrID) return { StrtYrID: 'Choose the start year.' };
  const yearIn = (list: typeof startYears, id: number) => (list.is === 'ready' && id ? list.rows.find(({ Id }) => Id === id)?.Year : undefined);
  const [start, end] = [yearIn(startYears, StrtYrID), yearIn(endYears, EndYrID)];
  return start && end && start > end ? { EndYrID: "The end year can't come before the start year." } : {};
}
