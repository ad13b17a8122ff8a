import './fatalErrors';
import { existsSync, readFileSync } from 'node:fs';
import { parseEnv } from 'node:util';
import { Mistake } from './mistakes';
import { textOf } from './textFile';

const file = '.env';

// Settings can also be in a file. Those from the environment take priority.
if (existsSync(file)) {
  const written = parseEnv(textOf(readFileSync(file), file));
  // "demo=off" would be ignored, and the installation would have demo members with a well-known password.
  const small = Object.keys(written).find((name) => name !== name.toUpperCase());
  if (small) throw new Mistake(`${file} says "${small}", but the names of settings must be in capitals.`);
  Object.assign(process.env, { ...written, ...process.env });
}
