import { InfiniteQueryObserver } from '@tanstack/react-query';
import { expect, test, vi } from 'vitest';
import { MemberSession } from '../calls/memberSession';
import { prepareLocalTables } from '../database/localTable';
import { databaseInMemory } from '../database/testDatabase';
import { long, record } from '../records/record';
import { questions } from './asking';
import { see } from './inSight';
import { KeptAnswer } from './kept';
import { askForList, type Pages } from './list';
import { queryClient } from './queries';

vi.useFakeTimers({ toFake: ['performance'] });
await prepareLocalTables(databaseInMemory(), [KeptAnswer, MemberSession]);

const Post = record('Post', { ID: long });
const pageSize = 10;
const newestFirst = (newest: number) => Array.from({ length: newest }, (_, place) => ({ ID: newest - place }));

test.each([
  ['nothing has changed', { pages: 3, reading: 72, posts: newestFirst(100) }, [0, 2]],
  ['new posts have pushed the one being read far down', { pages: 3, reading: 72, posts: newestFirst(125) }, [0, 1, 2, 3, 4, 5]],
  ['only the first page was loaded', { pages: 1, reading: 97, posts: newestFirst(125) }, [0, 1, 2]],
  ['a single post is new', { pages: 3, reading: 72, posts: newestFirst(101) }, [0, 2]],
  ['a single new post has pushed the one being read to the next page', { pages: 3, reading: 91, posts: newestFirst(101) }, [0, 1]],
  ['the last post on the phone was deleted', { pages: 3, reading: 72, posts: newestFirst(100).filter(({ ID }) => ID !== 71) }, [0, 2]],
])('when a list is refreshed, the phone requests only the pages down to what is being read: %s', async (name, { pages, reading, posts }, expected) => {
  let onServer = newestFirst(100);
  let asked: number[] = [];
  const ask = async (page: number) => {
    asked.push(page);
    return onServer.slice(page * pageSize, (page + 1) * pageSize);
  };
  await askForList({ name, row: Post, key: 'ID', ask, pageSize });
  const queryKey = [questions, name, ''];
  const list = new InfiniteQueryObserver(queryClient, queryClient.getQueryCache().find({ queryKey })!.options as never);
  for (let page = 1; page < pages; page += 1) await list.fetchNextPage();
  see(String(queryKey), [reading]);

  asked = [];
  onServer = posts;
  // Pages are refreshed if they are older than the first.
  vi.advanceTimersByTime(1000);
  await queryClient.refetchQueries({ queryKey });
  expect(queryClient.getQueryData<Pages<{ ID: number }>>(queryKey)!.pages.flatMap(({ rows }) => rows)).toContainEqual({ ID: reading });
  expect(asked).toEqual(expected);
});
