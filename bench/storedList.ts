/*
 * Stores a list of articles in the browser's encrypted database, reads it back fifty times,
 * highest Id first, and leaves a promise of the median on the window, where the benchmark that
 * opened the page awaits it.
 */
import { LocalNews } from '../app/Gm_Profile_MCS/localTables';
import { openEncryptedDatabase } from '../app/runtime/database/encryptedDatabase';
import { prepareLocalTables } from '../app/runtime/database/localTable';

const rows = 500;
const reads = 50;

/** The median time in milliseconds to read a list of 500 articles. */
async function measure(): Promise<number> {
  await prepareLocalTables(await openEncryptedDatabase(), [LocalNews]);
  await LocalNews.CreateOrUpdateAll(
    Array.from({ length: rows }, (_, index) => ({
      Id: index + 1,
      NewsTitle: `Article ${index}`,
      NewsImg: `/pictures/${crypto.randomUUID()}`,
      NewsDesc: 'Some words. '.repeat(50),
    })),
  );
  const times: number[] = [];
  for (let read = 0; read < reads; read += 1) {
    const start = performance.now();
    await LocalNews.read({ orderBy: 'Id', isDescending: true });
    times.push(performance.now() - start);
  }
  // The 26th smallest of 50 times. The number of reads must stay even, or half of it is no index.
  return times.sort((a, b) => a - b)[reads / 2]!;
}

Object.assign(window, { measured: measure() });
