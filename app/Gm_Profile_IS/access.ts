import { clientName, ofCaller } from '../runtime/records/known';
import { as, binary, boolean, dateTime, list, long, lowerFirst, mandatory, record, text } from '../runtime/records/record';
import { outcome } from '../runtime/records/reply';
import { longText, personalName } from '../runtime/records/sizes';
import { UserDetailItem } from './profile';

export const PostTokenResponse = record('PostTokenResponse', {
  Access_token: as('access_token', text),
  Token_type: as('token_type', text),
  Expires_in: as('expires_in', long),
  UserName: as('userName', text),
  issued: as('.issued', text),
  expires: as('.expires', text),
});

export const UserLogin = record('UserLogin', {
  UserName: as('userName', mandatory(text)),
  /** The password. In a biometric sign-in, the secret that replaces it; in a social one, the ticket from the provider's page. */
  Password: as('password', text),
  Source: as('source', clientName),
  IsTouchID: boolean,
  IsSocialLogin: boolean,
});

/** What a provider says about somebody whose account there isn't linked to a member yet. */
export const SocialProfile = record('SocialProfile', {
  SocialID: text,
  fname: text,
  lname: text,
  email: text,
  profilepic: binary,
  /** The provider's name. */
  mediaType: text,
  /** A key that links this account to a member once they have entered their password. From then on, the account signs them in. */
  Account: text,
  /** Whether the e-mail address belongs to a member. */
  IsAddressKnown: boolean,
});

export const Datum6 = record('Datum6', { UserDetails: list(UserDetailItem) });
export const Result3 = record('Result3', { ...outcome, Data: Datum6, IschangePwd: boolean }, lowerFirst);
export const Master = record('Master', { Result: Result3 }, lowerFirst);

export const PostOTPVerificationRequest = record('PostOTPVerificationRequest', { Otp: text, Username: text }, lowerFirst);

export const ForgotPwdChange = record('ForgotPwdChange', { Username: text, OldPassword: text, NewPassword: text }, lowerFirst);

export const PostUserDeviceRequest = record(
  'PostUserDeviceRequest',
  { Userid: ofCaller(long), Platform: text, Version: text, Uuid: text, Model: text, Manufacturer: text, IsVirtual: boolean, SerialNo: text },
  lowerFirst,
);

export const PostProfileRequest2 = record(
  'PostProfileRequest2',
  {
    Email: mandatory(text),
    FName: mandatory(personalName),
    LName: mandatory(personalName),
    SchoolID: mandatory(long),
    BatchID: mandatory(long),
    DOB: mandatory(dateTime),
    /** The country whose dialling code comes before the number. */
    CountryID: mandatory(long),
    MobNo: mandatory(text),
    /** The solution of the captcha, which is valid for one registration only. */
    CaptchaResponse: longText,
  },
  lowerFirst,
);
