import { installPackages, provideChromium, run, start } from './install.mjs';

installPackages();
start('npx', 'tsc');
start('npx', 'biome', 'check', '--error-on-warnings', '.');
start('npx', 'vitest', 'run');
run('npx', 'vite', 'build', '--logLevel', 'warn');
provideChromium();
start('npx', 'playwright', 'test', ...process.argv.slice(2));
