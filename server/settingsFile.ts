import './fatalErrors';
import { existsSync, readFileSync } from 'node:fs';
import { parseEnv } from 'node:util';
import { Mistake } from './mistakes';
import { textOf } from './textFile';

const file = '.env';

// Settings can also be in a file. Those from the environment take priority.
if (existsSync(file)) {
  // The parser adds a line without "=" to the next name, so the last line needs a name after it.
  const { END: _end, ...written } = parseEnv(`${textOf(readFileSync(file), file)}\nEND=`);
  // If "demo=off" or "DEMO off" were ignored, the installation would have demo members with a well-known password.
  const wrong = Object.keys(written).find((name) => !/^[A-Z0-9_]+$/.test(name));
  if (wrong) throw new Mistake(`${file} says "${wrong.split('\n')[0]}", but settings look like DEMO=off, with the name in capitals.`);
  Object.assign(process.env, { ...written, ...process.env });
}
