import './fatalErrors';
import { existsSync, readFileSync } from 'node:fs';
import { parseEnv } from 'node:util';
import { Mistake } from './mistakes';
import { textOf } from './textFile';

const file = '.env';

// Settings can also be in a file. Those from the environment take priority.
if (existsSync(file)) {
  const text = textOf(readFileSync(file), file);
  const written = parseEnv(text);
  // Lines without "=" are allowed only within a value in quotes, such as a key. Some versions of the parser ignore all others.
  const isLost = (line: string) => /^\s*[^#\s=][^=]*$/.test(line) && !Object.values(written).some((value) => value?.includes(line.split(/["'`\r]/)[0]!));
  // If "demo=off" or "DEMO off" were ignored, the installation would have demo members with a well-known password.
  const wrong = text.split('\n').find(isLost) ?? Object.keys(written).find((name) => !/^[A-Z0-9_]+$/.test(name));
  if (wrong) throw new Mistake(`${file} says "${wrong.trim()}", but settings look like DEMO=off, with the name in capitals.`);
  Object.assign(process.env, { ...written, ...process.env });
}
