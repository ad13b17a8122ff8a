import './lastWords';
import { existsSync, readFileSync } from 'node:fs';
import { parseEnv } from 'node:util';
import { Mistake } from './mistakes';
import { textOf } from './textFile';

const file = '.env';

// Settings may stand in a file, too. What the shell sets counts more.
if (existsSync(file)) {
  const text = textOf(readFileSync(file), file);
  Object.assign(process.env, { ...parseEnv(text), ...process.env });
  await refuseOtherLines(text);
}

/** Who writes "demo=off" would otherwise get the demo members, whose password everybody knows. */
async function refuseOtherLines(text: string): Promise<void> {
  const { settingNames } = await import('./settings');
  await import('./signIn/socialProviders');
  // A value in quotation marks may have several lines.
  const lines = text.replace(/#.*|(?<==\s*)(["'`])[\s\S]*?\1/g, (left) => left.replace(/./g, '')).split('\n');
  const isSetting = (line: string) => settingNames.has(/^\s*(?:export\s+)?(\w+)\s*=/.exec(line)?.[1] ?? '');
  const other = lines.findIndex((line) => line.trim() && !isSetting(line));
  if (other >= 0) throw new Mistake(`Line ${other + 1} of ${file} sets nothing: it must begin with a name as README.md writes it, and "=".`);
}
