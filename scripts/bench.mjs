import { installPackages, provideChromium, run } from './install.mjs';

installPackages();
run('npx', 'vite', 'build', '--logLevel', 'warn');
provideChromium();
run(process.execPath, '--import', 'tsx', 'bench/run.ts');
