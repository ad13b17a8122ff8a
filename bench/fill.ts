import { prepareDemoContent } from '../server/demo';
import { fillForBenchmark } from '../server/demo/benchmark';

await prepareDemoContent();
fillForBenchmark(20_000, 200_000);
