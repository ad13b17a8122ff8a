import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import { getConnInfo } from '@hono/node-server/conninfo';
import { serveStatic } from '@hono/node-server/serve-static';
import { type Context, Hono } from 'hono';
import { compress } from 'hono/compress';
import { cors } from 'hono/cors';
import { secureHeaders } from 'hono/secure-headers';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { type AnswerEnvelope, CallFailed, type Failure, phoneHeader, sessionHeader, stateHeader } from '../app/runtime/calls/serverCall';
import { Refused } from '../app/runtime/records/reply';
import { admit, answerTo } from './calls/answer';
import { Caller } from './calls/caller';
import { upTo } from './calls/requestSize';
import { stateOfDatabase } from './database';
import { mapTiles } from './files/mapTiles';
import { pictures } from './files/pictures';
import { storedFiles } from './files/storedFiles';
import { uploads } from './files/uploads';
import { Mistake, report } from './mistakes';
import { pages } from './pages';
import { settings } from './settings';
import { socialReturn } from './signIn/socialSignIn';
import './handlers';

const statuses: Partial<Record<Failure, ContentfulStatusCode>> = {
  malformed: 400,
  'session ended': 401,
  'token refused': 401,
  refused: 403,
  'unknown action': 404,
  outdated: 409,
  'too many': 429,
};

/** The pages that the app is in a phone's shell, of Android and of iOS. */
const shellOrigins = ['https://localhost', 'capacitor://localhost'];

export const web = new Hono();

web.get('*', compress());
web.use(
  cors({ origin: shellOrigins, allowHeaders: ['Content-Type', sessionHeader, phoneHeader], exposeHeaders: [sessionHeader, stateHeader], maxAge: 24 * 60 * 60 }),
);
web.route('/', pictures);
web.use(
  secureHeaders({
    crossOriginResourcePolicy: 'cross-origin',
    contentSecurityPolicy: {
      defaultSrc: ["'self'"],
      scriptSrc: ["'self'", "'wasm-unsafe-eval'"],
      workerSrc: ["'self'", 'blob:'],
      styleSrc: ["'self'", "'unsafe-inline'"],
      imgSrc: ["'self'", 'data:', 'blob:'],
      fontSrc: ["'self'", 'data:'],
    },
  }),
);

web.post('/screenservices/*', async (context) => {
  // A browser asks before it sends such a request from a foreign page, whose visitors would otherwise call without knowing.
  const isJson = /^application\/json\b/i.test(context.req.header('Content-Type') ?? '');
  if (!isJson) throw new CallFailed('malformed', 'A call is application/json');
  const endpoint = context.req.path.slice(1);
  const caller = new Caller(context.req.header(sessionHeader) ?? '', addressOf(context), context.req.header(phoneHeader));
  const request = await readText(context, admit(endpoint, caller));
  // What is written while it answers may be missing in the answer.
  if (caller.memberId) context.header(stateHeader, stateOfDatabase());
  const answer = await answerTo(endpoint, request, caller);
  if (caller.openedSession) context.header(sessionHeader, caller.openedSession);
  return send(context, answer);
});

async function readText(context: Context, mostBytes: number): Promise<string> {
  await upTo(mostBytes)(context, async () => {});
  return context.req.text();
}

const pack = promisify(gzip);
const shortest = 1024;
/** Room in bytes for what most answers become. With less, they wait between any two pieces for their turn. */
const chunkSize = 64 * 1024;

/** Packs long answers lightly: that takes a third of the usual time, for hardly more bytes. */
async function send(context: Context, json: string): Promise<Response> {
  context.header('Content-Type', 'application/json');
  context.header('Vary', 'Accept-Encoding', { append: true });
  if (json.length < shortest || !context.req.header('Accept-Encoding')?.includes('gzip')) return context.body(json);
  context.header('Content-Encoding', 'gzip');
  return context.body(new Uint8Array(await pack(json, { level: 1, chunkSize })));
}

const silentProxy = new Mistake(
  'PROXY is on, but calls come without X-Forwarded-For, and all members count as one caller. The README shows what a proxy needs.',
);
let isProxyReported = false;

function addressOf(context: Context): string {
  const told = settings.isBehindProxy && context.req.header('X-Forwarded-For')?.split(',').at(-1)?.trim();
  if (told === undefined && !isProxyReported) {
    isProxyReported = true;
    report(silentProxy);
  }
  return told || getConnInfo(context).remote.address || '';
}

/** In bytes: more than any file that the app sends. */
const longestPatience = 12 * 1024 * 1024;

/** Whoever is still sending a file hears no answer before its end. */
async function readToEnd({ headers, body, bodyUsed }: Request): Promise<void> {
  const isNear = Number(headers.get('Content-Length') ?? Number.POSITIVE_INFINITY) <= longestPatience;
  if (isNear && body && !bodyUsed && !body.locked) await body.pipeTo(new WritableStream()).catch(() => {});
}

function failure(error: unknown): Response {
  if (error instanceof Refused) return Response.json({ refusal: error.message } satisfies AnswerEnvelope, { status: 403 });
  if (error instanceof CallFailed) {
    return Response.json({ failure: error.failure, message: error.message } satisfies AnswerEnvelope, { status: statuses[error.failure] ?? 500 });
  }
  // Whoever has gone in the middle of his request hears no answer, and is no trouble.
  if (String(error) !== 'Error: aborted') report(error);
  // What went wrong inside is nobody's business outside.
  return Response.json({ failure: 'server error', message: 'The server failed' } satisfies AnswerEnvelope, { status: 500 });
}

web.get('/oldest-build', (context) => context.text(settings.oldestBuild));
web.route('/', mapTiles);
web.route('/', storedFiles);
web.route('/', uploads);
web.route('/', pages);
web.route('/', socialReturn);
web.onError(async (error, { req }) => {
  await readToEnd(req.raw);
  return failure(error);
});

// The app's files are small, so whoever asks for a part gets the whole.
web.get('*', (context, next) => {
  context.req.raw.headers.delete('Range');
  return next();
});
const hashedFiles = serveStatic({
  root: settings.app,
  precompressed: true,
  onFound: (_, context) => context.header('Cache-Control', 'public, max-age=31536000, immutable'),
});
web.get('/assets/*', hashedFiles);
web.get('*', serveStatic({ root: settings.app, onFound: (_, context) => context.header('Cache-Control', 'no-cache') }));
web.get('/Gradum/*', serveStatic({ root: settings.app, path: 'index.html', onFound: (_, context) => context.header('Cache-Control', 'no-cache') }));
