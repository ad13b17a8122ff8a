interface PictureRequest {
  most: number;
  headers: Record<string, string>;
  patienceSeconds: number;
  redirect?: RequestRedirect;
}

/** Downloads a picture from another site, with the type that the site states. `undefined` if there is none, or it is larger than allowed. */
export async function fetchPicture(
  address: string,
  { most, patienceSeconds, ...request }: PictureRequest,
): Promise<{ content: Buffer; type: string } | undefined> {
  const { ok, body, headers } = await fetch(address, { ...request, signal: AbortSignal.timeout(patienceSeconds * 1000) });
  const content = ok && body ? await readUpTo(most, body) : undefined;
  return content && { content, type: headers.get('Content-Type') ?? '' };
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
