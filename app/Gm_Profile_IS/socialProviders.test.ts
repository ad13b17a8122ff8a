/*
 * Parses a small LinkedIn answer to check the renaming of fields that end in "~" or contain dots.
 */
import { expect, test } from 'vitest';
import { fromJsonText } from '../runtime/records/record';
import { GetinfoResponse } from './socialProviders';

test("LinkedIn's unusual field names are read correctly", () => {
  // The fraction in 100.5 shows that sizes are read as decimals; a whole number wouldn't tell.
  const StillImage = { mediaType: 'image/jpeg', storageSize: { width: 100.5 } };
  const picture = { displayImage: 'urn:1', 'displayImage~': { elements: [{ data: { 'com.linkedin.digitalmedia.mediaartifact.StillImage': StillImage } }] } };
  const json = JSON.stringify({ lastName: { localized: { en_US: 'Osei' } }, profilePicture: picture });
  const { LastName, ProfilePicture } = fromJsonText(GetinfoResponse, json);
  // The dotted JSON name is reached through its form with underscores.
  const { Com_linkedin_digitalmedia_mediaartifact_StillImage: image } = ProfilePicture.DisplayImage_.Elements[0]!.Data;
  expect([LastName.Localized.En_US, ProfilePicture.DisplayImage, image.MediaType, image.StorageSize.Width]).toEqual(['Osei', 'urn:1', 'image/jpeg', 100.5]);
});
