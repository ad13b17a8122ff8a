import { serve } from '@hono/node-server';
import { one } from './database';
import { demoMember, prepareDemoContent, prepareLookupLists } from './demo';
import { settings } from './settings';
import { web } from './web';

prepareLookupLists();
if (settings.hasDemoContent) await prepareDemoContent();
const hasDemoMember = one`SELECT 1 FROM Member WHERE UserName = ${demoMember.userName}`;

// The first line tells whoever waits for it that the server answers.
const server = serve({ fetch: web.fetch, port: settings.port }, ({ port }) => {
  console.log(`Gradum is at http://localhost:${port}`);
  if (hasDemoMember) console.log(`Log in as ${demoMember.userName} with the password ${demoMember.password}`);
  if (!settings.mailServer) console.log(`Mail to members goes to the folder ${settings.mailFolder}`);
});

server.once('error', (error: NodeJS.ErrnoException) => {
  console.error(error.code === 'EADDRINUSE' ? `Something else uses port ${settings.port}. Choose another one, as in: PORT=4100 npm start` : error);
  process.exit(1);
});

for (const signal of ['SIGINT', 'SIGTERM'] as const) process.once(signal, () => server.close(() => process.exit(0)));
