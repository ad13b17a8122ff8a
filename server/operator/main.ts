import '../fatalErrors';
import { leaveOneFile } from '../database';
import { operate } from './operate';

process.once('exit', leaveOneFile);
process.stdout.on('error', (error: NodeJS.ErrnoException) => {
  // The reader has seen enough, as in "members | head".
  if (error.code !== 'EPIPE') throw error;
});
console.log(await operate(process.argv.slice(2)));
