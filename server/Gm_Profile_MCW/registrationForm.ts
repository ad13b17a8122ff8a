import { GetCaptchaSecretKey, GetCaptchaSiteKey, Validate } from '../../app/Gm_Profile_MCW/serverActions';
import { answerEverybody } from '../calls/answer';
import { isSolved, newChallenge } from '../signIn/captcha';

// The captcha is checked with a key that never leaves the server, so this returns nothing.
answerEverybody(GetCaptchaSecretKey, () => ({}));

answerEverybody(GetCaptchaSiteKey, async () => ({ SiteKey: await newChallenge() }));

answerEverybody(Validate, async ({ CaptchaResponse }) => {
  if (await isSolved(CaptchaResponse)) return { IsValid: true };
  return { IsValid: false, Errors: [CaptchaResponse ? 'invalid-input-response' : 'missing-input-response'] };
});
