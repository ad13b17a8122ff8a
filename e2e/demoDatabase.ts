import { freePort, GradumServer } from './gradum';

/** Filling a database with the demo content takes as long as ten tests do, so all servers begin with a copy of one. */
export default async function prepareDemoDatabase(): Promise<() => Promise<void>> {
  const server = new GradumServer(await freePort());
  await server.start();
  // It leaves everything in one file.
  await server.kill('SIGTERM');
  process.env.DEMO_DATABASE = server.database;
  return () => server.remove();
}
