import { serve } from '@hono/node-server';
import { settings } from './settings';
import { web } from './web';

const server = serve({ fetch: web.fetch, port: settings.port }, ({ port }) => {
  console.log(`Gradum is at http://localhost:${port}`);
});

for (const signal of ['SIGINT', 'SIGTERM'] as const) process.once(signal, () => server.close(() => process.exit(0)));
