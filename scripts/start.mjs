import { buildApp } from './buildApp.mjs';
import { endWithNpm } from './endWithNpm.mjs';
import { installPackages } from './install.mjs';

installPackages();
buildApp();
endWithNpm();
await import('tsx');
await import('../server/settingsFile.ts');
await import('../server/main.ts');
