import { installPackages, readSettings } from './install.mjs';

installPackages();
readSettings();
await import('tsx');
await import('../server/operator.ts');
