import { installPackages, provideChromium, run, runTogether } from './install.mjs';

installPackages();
await runTogether(
  ['npx', 'tsc'],
  ['npx', 'biome', 'check', '--error-on-warnings', '.'],
  ['npx', 'vitest', 'run'],
  ['npx', 'vite', 'build', '--logLevel', 'warn'],
);
provideChromium();
run('npx', 'playwright', 'test', ...process.argv.slice(2));
