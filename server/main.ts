import './fatalErrors';
import { serve } from '@hono/node-server';
import { hasPushService } from './community/push';
import { leaveOneFile, one } from './database';
import { demoMember, prepareDemoContent, prepareLookupLists } from './demo';
import { addSizesToAddresses } from './files/pictures';
import { settings } from './settings';
import { web } from './web';

prepareLookupLists();
addSizesToAddresses();
if (settings.hasDemoContent) await prepareDemoContent();
const hasDemoMember = one`SELECT 1 FROM Member WHERE UserName = ${demoMember.userName}`;

// Print this line first: other programs use it as the sign that the server is ready.
const server = serve({ fetch: web.fetch, port: settings.port, hostname: settings.listensAt || undefined }, ({ port }) => {
  console.log(`Gradum is at http://localhost:${port}`);
  if (hasDemoMember) console.log(`Log in as ${demoMember.userName} with the password ${demoMember.password}`);
  if (!settings.mailServer) console.log(`Mail to members goes to the folder ${settings.mailFolder}`);
  if (!hasPushService()) console.log('Phones get no notifications: PUSH_APP_ID and PUSH_KEY are not set');
});

process.once('exit', leaveOneFile);
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.once(signal, () => server.close(() => process.exit(0)));
