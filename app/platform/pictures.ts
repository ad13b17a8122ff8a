import { Capacitor } from '@capacitor/core';

/** Opens the phone's file chooser. Call it directly in the tap. Resolves to `undefined` if nothing was chosen. */
export function pickFile(accept = 'image/*'): Promise<File | undefined> {
  const input = Object.assign(document.createElement('input'), { type: 'file', accept, hidden: true });
  // Outside the page, the element could be garbage-collected before the member has chosen.
  document.body.append(input);
  return new Promise<File | undefined>((resolve) => {
    input.oncancel = () => resolve(undefined);
    input.onchange = () => resolve(input.files?.[0]);
    input.click();
  }).finally(() => input.remove());
}

/** The file's content as Base64 text. */
export function readFile(file: Blob): Promise<string> {
  const reader = new FileReader();
  return new Promise((resolve, reject) => {
    reader.onload = () => resolve(String(reader.result).split(',')[1] ?? '');
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });
}

/** Turns a file or Base64 text into an upright JPEG that is small enough to send, as Base64 text. Throws an error if the phone can't read the picture. */
export async function scalePicture(content: Blob | string, maxBytes: number, longestSide = 640): Promise<string> {
  const picture = new Image();
  picture.src = typeof content === 'string' ? `data:;base64,${content}` : URL.createObjectURL(content);
  await picture.decode().finally(() => URL.revokeObjectURL(picture.src));
  const scale = Math.min(1, longestSide / Math.max(picture.naturalWidth, picture.naturalHeight));
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(picture.naturalWidth * scale);
  canvas.height = Math.round(picture.naturalHeight * scale);
  const paper = canvas.getContext('2d')!;
  paper.imageSmoothingQuality = 'high';
  // JPEGs have no transparency: without a background, transparent parts would turn black.
  paper.fillStyle = 'white';
  paper.fillRect(0, 0, canvas.width, canvas.height);
  paper.drawImage(picture, 0, 0, canvas.width, canvas.height);
  let quality = 0.85;
  let scaled = jpegOf(canvas, quality);
  while ((scaled.length * 3) / 4 > maxBytes && quality > 0.1) {
    quality -= 0.15;
    scaled = jpegOf(canvas, quality);
  }
  return scaled;
}

const jpegOf = (canvas: HTMLCanvasElement, quality: number) => canvas.toDataURL('image/jpeg', quality).split(',')[1]!;

/** Requests the pictures on the page again, this time through the service worker, so that it stores them. */
export function keepShownPictures(): void {
  for (const { src } of document.querySelectorAll<HTMLImageElement>('img[src*="/pictures/"]')) fetch(src).catch(() => {});
}

/** Removes all of the server's pictures from this phone. */
export async function forgetPictures(): Promise<void> {
  // In the private windows of some browsers, this fails because nothing can be stored.
  await globalThis.caches?.delete('pictures').catch(() => {});
}

/** In the phone's shell there is no service worker, so the page has to store the pictures itself. */
export const drawsKeptPictures = Capacitor.isNativePlatform();

async function loadKeptPicture(address: string): Promise<Blob> {
  const { keptPicture } = await import('./keptPictures');
  const answer = await keptPicture(address, (work) => void work.catch(() => {}));
  if (!answer.ok) throw new Error(`There is no picture at ${address}`);
  return answer.blob();
}

/** Loads a picture once it is close to the screen. Returns a function that stops this. */
export function drawKeptPicture(image: HTMLImageElement, address: string): () => void {
  let drawn = '';
  let isOver = false;
  const draw = async () => {
    const picture = await loadKeptPicture(address);
    if (isOver) return;
    drawn = URL.createObjectURL(picture);
    image.src = drawn;
  };
  const observer = new IntersectionObserver(
    (places) => {
      if (!places.some(({ isIntersecting }) => isIntersecting)) return;
      observer.disconnect();
      draw().catch(() => isOver || image.dispatchEvent(new Event('error')));
    },
    { rootMargin: '100%' },
  );
  observer.observe(image);
  return () => {
    isOver = true;
    observer.disconnect();
    URL.revokeObjectURL(drawn);
  };
}

/** Whether a picture that failed to load can be loaded now. */
export function canBeDrawn(address: string, isKept: boolean): Promise<boolean> {
  const decode = () => Object.assign(new Image(), { src: address }).decode();
  return (isKept ? loadKeptPicture(address) : decode()).then(
    () => true,
    () => false,
  );
}
