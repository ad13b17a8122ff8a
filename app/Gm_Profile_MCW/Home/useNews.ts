import { LocalNews } from '../../Gm_Profile_MCS/localTables';
import type { Query, RowOf } from '../../runtime/database/localTable';
import { type ListState, useStoredList } from '../../runtime/questions/listState';

type Article = RowOf<typeof LocalNews>;

/** Articles that are on the phone, the newest first. */
export function useNews(query: Pick<Query<Article>, 'where' | 'max'>): ListState<Article> {
  return useStoredList(LocalNews, { orderBy: 'Id', isDescending: true, ...query });
}
