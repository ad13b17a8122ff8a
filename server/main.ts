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

/** In milliseconds, for requests that are in progress when the server is stopped. */
const patience = 10_000;

function stop(): void {
  const end = () => process.exit(0);
  server.close(end);
  // A connection that has got its answer ends, instead of waiting for the next request.
  if ('keepAliveTimeout' in server) server.keepAliveTimeout = 1;
  setTimeout(end, patience);
}

// Not `once`: systemd and npm repeat the signal, which would then end the server in the middle of a request.
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(signal, stop);
