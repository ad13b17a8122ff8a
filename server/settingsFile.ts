import './fatalErrors';
import { existsSync, readFileSync } from 'node:fs';
import { parseEnv } from 'node:util';
import { Mistake } from './mistakes';
import { textOf } from './textFile';

const file = '.env';

// Settings can also be in a file. Those from the environment take priority.
if (existsSync(file)) {
  // With spaces after an empty value, some versions of the parser take the next line for the value.
  const text = textOf(readFileSync(file), file).replace(/^[ \t]+|[ \t]+$/gm, '');
  // Only values in quotes, such as keys, may have several lines.
  const lines = text.replace(/^([^#=\n]+= *)(["'`]).*?\2/gms, '$1').split(/\r?\n/);
  // If "demo=off" or "DEMO off" were ignored, the installation would have demo members with a well-known password.
  const wrong = lines.find((line) => !/^($|#|(export +)?[A-Z0-9_]+ *=)/.test(line));
  if (wrong) throw new Mistake(`${file} says "${wrong.split('=')[0]}", but settings look like DEMO=off, with the name in capitals.`);
  Object.assign(process.env, { ...parseEnv(text), ...process.env });
}
