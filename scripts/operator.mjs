import { installPackages } from './install.mjs';

installPackages();
await import('tsx');
await import('../server/settingsFile.ts');
await import('../server/operator/main.ts');
