import { once } from 'node:events';
import type { AddressInfo } from 'node:net';
import { serve } from '@hono/node-server';
import { Hono } from 'hono';

interface PushMessage {
  app_id: string;
  include_aliases: { external_id: string[] };
  contents: { en: string };
  data: { Module: string; ReferenceID: string; notificationID: string };
  idempotency_key: string;
}

/** Starts a push service on this machine that records what it gets. */
export async function startPushService() {
  const key = 'known to both';
  const service = { status: 200, heard: [] as PushMessage[] };
  const web = new Hono();
  web.post('/notifications', async ({ req, json }) => {
    if (req.header('Authorization') !== `Key ${key}`) return json({ errors: ['Who are you?'] }, 401);
    service.heard.push(await req.json());
    return json({ id: 'its own' }, service.status as 200);
  });
  const server = serve({ fetch: web.fetch, port: 0 });
  await once(server, 'listening');
  const settings = { PUSH_SERVER: `http://localhost:${(server.address() as AddressInfo).port}`, PUSH_APP_ID: 'gradum', PUSH_KEY: key };
  return Object.assign(service, { settings, stop: () => void server.close() });
}
