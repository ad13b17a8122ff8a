import './lastWords';
import { existsSync, readFileSync } from 'node:fs';
import { parseEnv } from 'node:util';
import { textOf } from './textFile';

const file = '.env';

// Settings may stand in a file, too. What the shell sets counts more.
if (existsSync(file)) Object.assign(process.env, { ...parseEnv(textOf(readFileSync(file), file)), ...process.env });
