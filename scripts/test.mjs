import { installPackages, provideChromium, start } from './install.mjs';

installPackages();
start('npx', 'tsc');
start('npx', 'biome', 'check', '--error-on-warnings', '.');
start('npx', 'vitest', 'run');
provideChromium();
start('npx', 'playwright', 'test', ...process.argv.slice(2));
