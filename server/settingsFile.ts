import './fatalErrors';
import { existsSync, readFileSync } from 'node:fs';
import { parseEnv } from 'node:util';
import { Mistake } from './mistakes';
import { textOf } from './textFile';

const file = '.env';

// Settings can also be in a file. Those from the environment take priority.
if (existsSync(file)) {
  // With spaces after an empty value, some versions of the parser take the next line for the value. Some don't skip tabs.
  const text = textOf(readFileSync(file), file)
    .replaceAll('\t', ' ')
    .replace(/^ +| +$/gm, '');
  // Only values in quotes, such as keys, may have several lines. Of these values, this keeps only the quotes.
  const lines = text.replace(/^([^#=\n]+= *)(["'`]).*?\2/gms, '$1$2$2').split(/\r?\n/);
  // If a closing quotation mark is missing, the parser ignores the setting, or all those up to the next quotation mark.
  const half = lines.find((line) => /^[^#=]+= *(["'`])(?!\1 *(#|$))/.test(line));
  if (half) throw new Mistake(`In ${file}, put the whole value of ${half.split('=')[0]!.trim()} into quotation marks, or none of it.`);
  // If "demo=off" or "DEMO off" were ignored, the installation would have demo members with a well-known password.
  const wrong = lines.find((line) => !/^($|#|(export +)?[A-Z0-9_]+ *=)/.test(line));
  if (wrong) throw new Mistake(`${file} says "${wrong.split('=')[0]}", but settings look like DEMO=off, with the name in capitals.`);
  Object.assign(process.env, { ...parseEnv(text), ...process.env });
}
