import Solver from 'altcha/workers/pbkdf2?worker';
import { solveChallengeWorkers } from 'altcha-lib';
import { call } from '../runtime/calls/call';
import { GetCaptchaSecretKey, GetCaptchaSiteKey, Validate } from './serverActions';

const maxWorkers = 4;

/** Solves the server's captcha and returns the solution. The calculation takes a phone about a second, but makes mass registrations too expensive. */
export async function solveCaptcha(): Promise<string> {
  const challenge = JSON.parse((await call(GetCaptchaSiteKey)).SiteKey);
  const concurrency = Math.min(maxWorkers, navigator.hardwareConcurrency);
  const solution = await solveChallengeWorkers({ challenge, concurrency, createWorker: () => new Solver() });
  if (!solution) throw new Error('The captcha was not solved in time');
  return btoa(JSON.stringify({ challenge, solution }));
}

export const GetCaptchaSecretrKey = GetCaptchaSecretKey;

/** Also false if the solution has expired. */
export async function isCaptchaSolved(CaptchaResponse: string): Promise<boolean> {
  const { SecretKey } = await call(GetCaptchaSecretrKey);
  return (await call(Validate, { SecretKey, CaptchaResponse })).IsValid;
}
