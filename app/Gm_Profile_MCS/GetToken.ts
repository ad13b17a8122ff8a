import { isOnline } from '../platform/network';
import { CallFailed } from '../runtime/calls/serverCall';
import { run } from '../runtime/database/localDatabase';
import { logError } from '../runtime/log';
import { dateTimeText, parseDateTime } from '../runtime/texts/format';
import { LocalAccessToken } from './localTables';
import { PostAccessToken } from './serverActions';

const tries = 3;
const pauseSeconds = 0.3;

/** Tokens are replaced this long before they expire. Otherwise, one could expire on its way to the server. */
const marginSeconds = 60;

/** Short, because every call waits for the token. */
const timeoutSeconds = 10;

/** The request in progress, shared by all calls that need a token in the meantime. */
let requested: Promise<string> | undefined;

/** Returns the installation's access token, or an empty text if there is none. */
export async function GetToken(): Promise<string> {
  for (let attempt = 1; attempt <= tries; attempt += 1) {
    try {
      const stored = await LocalAccessToken.first({ orderBy: 'TokenType' });
      const issued = parseDateTime(stored.IssuedOn)?.getTime() ?? 0;
      const isFresh = Date.now() < issued + (stored.ExpiresIn - marginSeconds) * 1000;
      // Some phones don't notice that they are online. If the server has refused the token, there is a connection.
      if (isFresh || (stored.Token && !isOnline())) return stored.Token;
      requested ??= requestToken().finally(() => {
        requested = undefined;
      });
      return await requested;
    } catch (error) {
      logError('TokenGeneration', error);
      if (attempt < tries) await new Promise((resolve) => setTimeout(resolve, attempt * pauseSeconds * 1000));
    }
  }
  return '';
}

async function requestToken(): Promise<string> {
  const IssuedOn = dateTimeText(new Date());
  const { Response } = await PostAccessToken.send({}, { timeoutSeconds });
  const { Access_token: Token, Token_type: TokenType, Expires_in: ExpiresIn } = Response;
  await run(LocalAccessToken.replacement([{ Id: 1, Token, TokenType, ExpiresIn, IssuedOn }]));
  return Token;
}

async function demandToken(): Promise<string> {
  const token = await GetToken();
  if (!token) throw new CallFailed('unreachable', 'There is no access token');
  return token;
}

/** Makes a call with the access token. If the server refuses the token, gets a new one and tries once more. */
export async function withToken<Answer>(call: (token: string) => Promise<Answer>): Promise<Answer> {
  try {
    return await call(await demandToken());
  } catch (error) {
    if (!(error instanceof CallFailed && error.failure === 'token refused')) throw error;
    await LocalAccessToken.DeleteAll();
    return call(await demandToken());
  }
}
