import { LocalNews } from '../../Gm_Profile_MCS/localTables';
import type { Query, RowOf } from '../../runtime/database/localTable';
import type { ListState } from '../../runtime/questions/listState';
import { useStoredList } from '../../runtime/questions/storedList';

type Article = RowOf<typeof LocalNews>;

/** Articles stored on the phone, newest first: newer ones have higher ids. */
export function useNews(query: Pick<Query<Article>, 'where' | 'max'>): ListState<Article> {
  return useStoredList(LocalNews, { orderBy: 'Id', isDescending: true, ...query });
}
