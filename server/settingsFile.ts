import './lastWords';
import { existsSync, readFileSync } from 'node:fs';
import { parseEnv } from 'node:util';
import { Mistake } from './mistakes';
import { textOf } from './textFile';

const file = '.env';

// Settings may stand in a file, too. What the shell sets counts more.
if (existsSync(file)) {
  const written = parseEnv(textOf(readFileSync(file), file));
  // Whoever writes "demo=off" would otherwise get the demo members, whose password everybody knows.
  const small = Object.keys(written).find((name) => name !== name.toUpperCase());
  if (small) throw new Mistake(`${file} says "${small}", but settings have their names in capitals.`);
  Object.assign(process.env, { ...written, ...process.env });
}
