import { EMAIL, Localized, PreferredLocale, ProfilePicture } from '../Gm_Profile_IS/socialProviders';
import { binary, type Fields, list, long, lowerFirst, record, text } from '../runtime/records/record';

// Nothing in the app uses these types. They describe requests to LinkedIn, and its answers about a person.

const answered = <const Name extends string, F extends Fields>(name: Name, fields: F) => record(name, fields, lowerFirst);

/** A text in one or more languages. */
export const FirstName = answered('FirstName', { Localized, PreferredLocale });
export const GetPeopleResponse2 = answered('GetPeopleResponse2', {
  FirstName,
  LocalizedFirstName: text,
  Headline: FirstName,
  LocalizedHeadline: text,
  VanityName: text,
  Id: text,
  LastName: FirstName,
  LocalizedLastName: text,
  ProfilePicture,
});
export const GetPeopleResponse = answered('GetPeopleResponse', {
  FirstName: text,
  Headline: text,
  Id: text,
  LastName: text,
  PictureUrl: text,
  EmailAddress: text,
});
export const GetResponse2 = answered('GetResponse2', { ProfilePicture, Id: text });
export const GetResponse3 = answered('GetResponse3', { Elements: list(EMAIL) });
/** LinkedIn's answer if it refuses a request. */
export const GetResponse = answered('GetResponse', { ServiceErrorCode: long, Message: text, Status: long });
export const TokenDatum = answered('TokenDatum', { Access_token: text, Expires_in: long });

// Requests
export const URLQueryParameter = record('URLQueryParameter', { Name: text, Value: text });
export const HTTPHeader = record('HTTPHeader', { Name: text, Value: text });
export const HTTPRequest = record('HTTPRequest', {
  BaseURL: text,
  URLPath: text,
  URLQueryParameters: list(URLQueryParameter),
  HTTPMethod: text,
  Headers: list(HTTPHeader),
  RequestText: text,
  RequestBinary: binary,
});
