import { largestPicture } from '../../app/runtime/records/sizes';
import { fetchPicture } from '../files/fetchPicture';
import { isPicture } from '../files/fileTypes';
import type { SocialProvider } from './socialProviders';

/** Downloads a person's picture from a provider, as Base64 text. Empty if the address isn't the provider's own, or the download takes too long. */
export async function HttpBinaryGet({ pictures }: SocialProvider, address: string): Promise<string> {
  if (!URL.canParse(address) || !pictures.test(new URL(address).href)) return '';
  try {
    const headers = { Accept: 'image/jpeg, image/png' };
    const picture = await fetchPicture(address, { most: largestPicture, headers, patienceSeconds: 3, redirect: 'error' });
    return picture && isPicture(picture.content) ? picture.content.toString('base64') : '';
  } catch (error) {
    console.error(`Downloading a provider's picture failed: ${(error as Error).message}`);
    return '';
  }
}
