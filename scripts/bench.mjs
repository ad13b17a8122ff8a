import { buildApp } from './buildApp.mjs';
import { installPackages, provideChromium, run } from './install.mjs';

installPackages();
buildApp();
provideChromium();
run(process.execPath, '--import', 'tsx', 'bench/run.ts');
