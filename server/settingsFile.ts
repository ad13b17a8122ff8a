import './lastWords';
import { existsSync, readFileSync } from 'node:fs';
import { parseEnv } from 'node:util';
import { Mistake } from './mistakes';
import { textOf } from './textFile';

const file = '.env';

// Settings may stand in a file, too. What the shell sets counts more.
if (existsSync(file)) {
  const written = parseEnv(textOf(readFileSync(file), file));
  Object.assign(process.env, { ...written, ...process.env });
  await refuseOthers(Object.keys(written));
}

/** Who writes "demo=off" would otherwise get the demo members, whose password everybody knows. */
async function refuseOthers(names: string[]) {
  const { settingNames } = await import('./settings');
  await import('./signIn/socialProviders');
  const other = names.find((name) => !settingNames.has(name));
  if (other) throw new Mistake(`${file} says "${other.split('\n')[0]}", which is no setting. README.md lists the names of all.`);
}
