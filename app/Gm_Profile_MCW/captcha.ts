import Solver from 'altcha/workers/pbkdf2?worker';
import { solveChallengeWorkers } from 'altcha-lib';
import { call } from '../runtime/calls/call';
import { GetCaptchaSecretKey, GetCaptchaSiteKey, Validate } from './serverActions';

const mostWorkers = 4;

/**
 * Does the work that the server asks of whoever registers: a moment for one person, too much for a
 * machine with thousands of names. Gives what proves it.
 */
export async function solveCaptcha(): Promise<string> {
  const challenge = JSON.parse((await call(GetCaptchaSiteKey)).SiteKey);
  const concurrency = Math.min(mostWorkers, navigator.hardwareConcurrency);
  const solution = await solveChallengeWorkers({ challenge, concurrency, createWorker: () => new Solver() });
  if (!solution) throw new Error('The captcha was not solved in time');
  return btoa(JSON.stringify({ challenge, solution }));
}

export const GetCaptchaSecretrKey = GetCaptchaSecretKey;

/** False for an answer that has expired, too. */
export async function isCaptchaSolved(CaptchaResponse: string): Promise<boolean> {
  const { SecretKey } = await call(GetCaptchaSecretrKey);
  return (await call(Validate, { SecretKey, CaptchaResponse })).IsValid;
}
