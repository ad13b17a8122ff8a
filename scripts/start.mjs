import { installPackages, run } from './install.mjs';

installPackages();
run('npx', 'vite', 'build', '--logLevel', 'warn');
run(process.execPath, '--import', 'tsx', 'server/main.ts');
