import { buildApp } from './buildApp.mjs';
import { endWithNpm } from './endWithNpm.mjs';
import { installPackages, readSettings } from './install.mjs';

installPackages();
buildApp();
readSettings();
endWithNpm();
await import('tsx');
await import('../server/main.ts');
