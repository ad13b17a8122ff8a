import { as, boolean, dateTime, type Fields, integer, long, lowerFirst, mandatory, record, text } from '../runtime/records/record';

// Nothing in the app uses these types. They describe what Facebook returns about a person.

const answered = <const Name extends string, F extends Fields>(name: Name, fields: F) => record(name, fields, lowerFirst);

export const Age_range = answered('Age_range', { Min: long, Max: long });
export const Cover = answered('Cover', { Id: text, Offset_y: long, Source: text });
export const UserPictureData = answered('UserPictureData', { Is_silhouette: boolean, Url: text });
export const UserPicture = answered('UserPicture', { Data: UserPictureData });
export const GraphAPI_UserInformations = answered('GraphAPI_UserInformations', {
  UserId: as('id', text),
  Name: text,
  Email: text,
  Age_range,
  Cover,
  First_name: text,
  Gender: text,
  Last_name: text,
  Link: text,
  Locale: text,
  Picture: UserPicture,
});
export const Datum = answered('Datum', { Height: long, Is_silhouette: boolean, Url: text, Width: long });
export const Picture = answered('Picture', { Data: Datum });
export const FBUserInfoNew = answered('FBUserInfoNew', { Id: text, Name: text, Email: text, First_name: text, Last_name: text, Picture });
export const AuthResponse = answered('AuthResponse', {
  Session_key: boolean,
  AccessToken: text,
  ExpiresIn: long,
  Sig: text,
  Secret: text,
  UserID: text,
});
export const LoginFacebook = answered('LoginFacebook', { Status: text, AuthResponse });
export const OAuthException = answered('OAuthException', { Message: text, Type: text, Code: long });
export const GraphAPI_Error = answered('GraphAPI_Error', { Error: OAuthException });

const person = { UserId: text, Name: text, Email: text, Gender: text, First_name: text, Last_name: text };
/** A member's account as Facebook knows it. */
export const UserFacebook = record('UserFacebook', { id: mandatory(integer), ...person });
export const LocalUserFacebook = record('LocalUserFacebook', {
  id: integer,
  ...person,
  Age_range_min: long,
  Age_range_max: long,
  Link: text,
  Locale: text,
  Timezone: long,
  Updated_time: dateTime,
  Verified: boolean,
  Picture_data: text,
});
