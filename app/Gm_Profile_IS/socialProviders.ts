/*
 * Describes the JSON of three sign-in providers, from small records up to whole answers. Most are
 * built with `answered`, which derives each JSON name from the field: the first letter becomes
 * small and a final "_" becomes "~". Names that this can't produce are given with `as`. Records
 * are nested by value, so each must be declared before the one that uses it.
 */
import { as, boolean, decimal, type Fields, list, long, lowerFirst, mandatory, record, text } from '../runtime/records/record';

// Nothing in the app uses these types. They describe the answers of three sign-in providers.
// A "~" at the end of a LinkedIn name is written as "_" here.

const answered = <const Name extends string, F extends Fields>(name: Name, fields: F) => record(name, fields, (field) => lowerFirst(field).replace(/_$/, '~'));

// LinkedIn
export const Paging = answered('Paging', { Count: long, Start: long });
/**
 * Sizes are decimals here, while Facebook's picture below has whole numbers.
 */
export const StorageSize = answered('StorageSize', { Width: decimal, Height: decimal, Uom: text });
export const StorageAspectRatio = answered('StorageAspectRatio', { WidthAspect: decimal, HeightAspect: decimal, Formatted: text });
export const Image = answered('Image', { Name: text, Type: text });
export const Com_linkedin_digitalmedia_mediaartifact_StillImage = answered('Com_linkedin_digitalmedia_mediaartifact_StillImage', {
  StorageSize,
  StorageAspectRatio,
  MediaType: text,
  RawCodecSpec: Image,
  DisplaySize: StorageSize,
  DisplayAspectRatio: StorageAspectRatio,
});
/**
 * The derived name would keep its underscores, since only a final one is replaced. The dots
 * therefore have to be spelled out with `as`.
 */
export const Datum = answered('Datum', {
  Com_linkedin_digitalmedia_mediaartifact_StillImage: as(
    'com.linkedin.digitalmedia.mediaartifact.StillImage',
    Com_linkedin_digitalmedia_mediaartifact_StillImage,
  ),
});
export const IdentifierItem = answered('IdentifierItem', {
  Identifier: text,
  File: text,
  Index: long,
  MediaType: text,
  IdentifierType: text,
  IdentifierExpiresInSeconds: long,
});
export const ElementItem = answered('ElementItem', { Artifact: text, AuthorizationMethod: text, Data: Datum, Identifiers: list(IdentifierItem) });
export const DisplayImage_ = answered('DisplayImage_', { Paging, Elements: list(ElementItem) });
/**
 * Both fields occur in the same answer: `displayImage` is a plain text, and `displayImage~` holds
 * the object with the image's elements.
 */
export const ProfilePicture = answered('ProfilePicture', { DisplayImage: text, DisplayImage_ });
export const GetPIC2Response = answered('GetPIC2Response', { ProfilePicture, Id: text });
/**
 * Only the en_US form of a name is described, so a name given in another locale has no field here.
 */
export const Localized = record('Localized', { En_US: as('en_US', text) });
export const PreferredLocale = answered('PreferredLocale', { Country: text, Language: text });
export const LastName = answered('LastName', { Localized, PreferredLocale });
/**
 * `FirstName` reuses the `LastName` record because both consist of localized texts and a preferred
 * locale.
 */
export const GetinfoResponse = answered('GetinfoResponse', {
  LocalizedLastName: text,
  LastName,
  FirstName: LastName,
  ProfilePicture,
  Id: text,
  LocalizedFirstName: text,
});
export const Handle_ = answered('Handle_', { EmailAddress: text });
/**
 * `Handle` and `Handle_` are different fields: the address itself is in `handle~`, under
 * `emailAddress`.
 */
export const EMAIL = answered('EMAIL', { Handle: text, Type: text, Handle_, Primary: boolean });
export const GetemailResponse = answered('GetemailResponse', { Elements: list(EMAIL) });

// Facebook
export const Datum2 = answered('Datum2', { Height: long, Is_silhouette: boolean, Url: text, Width: long });
/**
 * Facebook puts the picture's details one level down, under `data`.
 */
export const Picture = answered('Picture', { Data: mandatory(Datum2) });
/**
 * Each field is mandatory here, unlike in the LinkedIn and Google answers. Inner underscores stay,
 * so `First_name` is read from `first_name`.
 */
export const FacebookGetUserInfoResponse = answered('FacebookGetUserInfoResponse', {
  Id: mandatory(text),
  Name: mandatory(text),
  Email: mandatory(text),
  Picture: mandatory(Picture),
  First_name: mandatory(text),
  Last_name: mandatory(text),
});
export const FacebookGetAccessTokenResponse = answered('FacebookGetAccessTokenResponse', { Access_token: text, Token_type: text, Expires_in: long });
export const FacebookRevokePermissionsResponse = answered('FacebookRevokePermissionsResponse', { Success: boolean });

// Google
export const GetUserinfoResponse = answered('GetUserinfoResponse', {
  Id: text,
  Email: text,
  Verified_email: boolean,
  Name: text,
  Given_name: text,
  Family_name: text,
  Link: text,
  Picture: text,
  Locale: text,
});
/**
 * Adds `Id_token` to the three fields that Facebook's token answer has.
 */
export const GoogleGetAccessTokenResponse2 = answered('GoogleGetAccessTokenResponse2', {
  Access_token: text,
  Token_type: text,
  Expires_in: long,
  Id_token: text,
});
/** What the phone's account chooser returns. */
export const GoogleLoginResponse = record('GoogleLoginResponse', {
  email: mandatory(text),
  id: text,
  displayName: text,
  photoUrl: text,
  givenName: text,
  familyName: text,
  idToken: text,
});

// Records for storing accounts on the phone.
export const LocalUserGoogle = record('LocalUserGoogle', { Id: long, ...GoogleLoginResponse.fields });
/**
 * Built with `record` directly, so names such as `ClientID` keep their capitals.
 */
export const LocalLinkedInAuth = record('LocalLinkedInAuth', { Id: long, Authorization_EndPoint: text, ClientID: text, ClientSecret: text });
