import { serverAction } from '../runtime/calls/serverAction';
import { boolean, list, text } from '../runtime/records/record';
import { longText } from '../runtime/records/sizes';

const registration = 'Gm_Profile_MCW/login/RegistrationMainBlock';

export const GetCaptchaSecretKey = serverAction('Gm_Profile_MCW', 'GetCaptchaSecretKey', {}, { SecretKey: text });
export const GetCaptchaSiteKey = serverAction(registration, 'GetCaptchaSiteKey', {}, { SiteKey: text });
export const Validate = serverAction(registration, 'Validate', { SecretKey: text, CaptchaResponse: longText }, { IsValid: boolean, Errors: list(text) });
export const GetSitePropertyInviteDesc = serverAction('Gm_Profile_MCW/Settings/InviteFriends', 'GetSitePropertyInviteDesc', {}, { Invitedescp: text });
