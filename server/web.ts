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
  blocked: 403,
  'unknown action': 404,
  outdated: 409,
  'too many': 429,
};

/** The origins of the app inside the shells for Android and iOS. */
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
  // Browsers let other websites send JSON only after asking this server. With other content types, a website could make calls without its
  // visitors knowing.
  const isJson = /^application\/json\b/i.test(context.req.header('Content-Type') ?? '');
  if (!isJson) throw new CallFailed('malformed', 'The content type must be application/json');
  const endpoint = context.req.path.slice(1);
  const identify = () => new Caller(context.req.header(sessionHeader) ?? '', addressOf(context), context.req.header(phoneHeader));
  const request = await readText(context, admit(endpoint, identify()));
  // The session may have ended while the request was arriving.
  const caller = identify();
  // Read the state before answering: the answer may miss what is written in the meantime.
  if (caller.memberId) context.header(stateHeader, stateOfDatabase());
  const answer = await answerTo(endpoint, request, caller);
  if (caller.openedSession) context.header(sessionHeader, caller.openedSession);
  return send(context, answer);
});

async function readText(context: Context, maxBytes: number): Promise<string> {
  await upTo(maxBytes)(context, async () => {});
  return context.req.text();
}

const pack = promisify(gzip);
const shortest = 1024;
/** In bytes: large enough to compress most answers in one piece. Each further piece would have to wait for its turn. */
const chunkSize = 64 * 1024;

/** Compresses long answers quickly instead of thoroughly: a third of the time, for hardly more bytes. */
async function send(context: Context, json: string): Promise<Response> {
  context.header('Content-Type', 'application/json');
  context.header('Vary', 'Accept-Encoding', { append: true });
  if (json.length < shortest || !context.req.header('Accept-Encoding')?.includes('gzip')) return context.body(json);
  context.header('Content-Encoding', 'gzip');
  return context.body(new Uint8Array(await pack(json, { level: 1, chunkSize })));
}

const silentProxy = new Mistake(
  'PROXY is on, but requests arrive without X-Forwarded-For, so all members count as one caller. The README shows how to set up the proxy.',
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

/** In bytes: more than the largest file that the app sends. */
const maxDrainedBytes = 12 * 1024 * 1024;

/** Reads a rejected upload to the end, because the phone doesn't read the answer before that. */
async function readToEnd({ headers, body, bodyUsed }: Request): Promise<void> {
  const isNear = Number(headers.get('Content-Length') ?? Number.POSITIVE_INFINITY) <= maxDrainedBytes;
  if (isNear && body && !bodyUsed && !body.locked) await body.pipeTo(new WritableStream()).catch(() => {});
}

function failure(error: unknown): Response {
  if (error instanceof Refused) return Response.json({ refusal: error.message } satisfies AnswerEnvelope, { status: 403 });
  if (error instanceof CallFailed) {
    return Response.json({ failure: error.failure, message: error.message } satisfies AnswerEnvelope, { status: statuses[error.failure] ?? 500 });
  }
  // "aborted" only means that the caller has disconnected.
  if (String(error) !== 'Error: aborted') report(error);
  // Don't send details of internal errors.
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

// The app's files are small, so requests for a part get the whole file.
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
