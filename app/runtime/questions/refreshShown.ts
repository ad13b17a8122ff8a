import { refreshPagedLists } from './pagedList';

/** For somebody who pulls at a screen: whatever is on show is asked for anew. Fails where one of the answers does. */
export const refreshShown = refreshPagedLists;
