import { parentPort } from 'node:worker_threads';

parentPort.on('message', ({ Text, Pattern, flags }) => {
  try {
    const match = new RegExp(Pattern, flags).exec(Text);
    parentPort.postMessage({ match: { Found: match !== null, PatternResult: match?.[0] ?? '', FirstIndex: match?.index ?? -1 } });
  } catch (error) {
    parentPort.postMessage({ fault: error.message });
  }
});
