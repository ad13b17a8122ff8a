/*
 * Fills the database for the benchmark; the demo content comes first, because its rows are copied.
 */
import { prepareDemoContent } from '../server/demo';
import { fillForBenchmark } from './content';

await prepareDemoContent();
fillForBenchmark({ members: 20_000, groups: 2000, posts: 200_000, events: 5000, mentors: 2200, chats: 500, messages: 50_000 });
