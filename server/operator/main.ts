import '../fatalErrors';
import { leaveOneFile } from '../database';
import { operate } from './operate';

process.once('exit', leaveOneFile);
console.log(await operate(process.argv.slice(2)));
