import { largestPicture } from '../app/runtime/records/sizes';
import { isPicture } from './fileTypes';
import type { SocialProvider } from './socialProviders';

/** The picture that a provider shows of somebody, as Base64 text. Empty where it is not the provider's own, or does not come at once. */
export async function HttpBinaryGet({ pictures }: SocialProvider, address: string): Promise<string> {
  if (!URL.canParse(address) || !pictures.test(new URL(address).href)) return '';
  try {
    const { ok, body } = await fetch(address, { headers: { Accept: 'image/jpeg, image/png' }, redirect: 'error', signal: AbortSignal.timeout(3000) });
    const content = ok && body ? await readUpTo(largestPicture, body) : undefined;
    return content && isPicture(content) ? content.toString('base64') : '';
  } catch (error) {
    console.error(`A provider's picture did not come: ${(error as Error).message}`);
    return '';
  }
}

async function readUpTo(most: number, body: AsyncIterable<Uint8Array>): Promise<Buffer | undefined> {
  const chunks: Uint8Array[] = [];
  let size = 0;
  for await (const chunk of body) {
    size += chunk.length;
    if (size > most) return undefined;
    chunks.push(chunk);
  }
  return Buffer.concat(chunks);
}
