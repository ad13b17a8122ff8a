import { installPackages, provideChromium, run } from './install.mjs';

installPackages();
run('npx', 'tsc');
run('npx', 'biome', 'check', '--error-on-warnings', '.');
run('npx', 'vitest', 'run');
run('npx', 'vite', 'build', '--logLevel', 'warn');
provideChromium();
run('npx', 'playwright', 'test', ...process.argv.slice(2));
