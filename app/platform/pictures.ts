import { Capacitor } from '@capacitor/core';

/** Opens the phone's chooser; call it in the tap itself. `undefined` when nothing was chosen. */
export function pickFile(accept = 'image/*'): Promise<File | undefined> {
  const input = Object.assign(document.createElement('input'), { type: 'file', accept, hidden: true });
  // Outside the page it could be cleared away before the member has chosen.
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

/** The picture, a file or Base64 text, upright and small enough to send: a JPEG, as Base64 text. Raises an error where the phone cannot read it. */
export async function scalePicture(content: Blob | string, mostBytes: number, longestSide = 640): Promise<string> {
  const picture = new Image();
  picture.src = typeof content === 'string' ? `data:;base64,${content}` : URL.createObjectURL(content);
  await picture.decode().finally(() => URL.revokeObjectURL(picture.src));
  const scale = Math.min(1, longestSide / Math.max(picture.naturalWidth, picture.naturalHeight));
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(picture.naturalWidth * scale);
  canvas.height = Math.round(picture.naturalHeight * scale);
  const paper = canvas.getContext('2d')!;
  paper.imageSmoothingQuality = 'high';
  // A JPEG has no transparent places; without a ground they would be black.
  paper.fillStyle = 'white';
  paper.fillRect(0, 0, canvas.width, canvas.height);
  paper.drawImage(picture, 0, 0, canvas.width, canvas.height);
  let quality = 0.85;
  let scaled = jpegOf(canvas, quality);
  while ((scaled.length * 3) / 4 > mostBytes && quality > 0.1) {
    quality -= 0.15;
    scaled = jpegOf(canvas, quality);
  }
  return scaled;
}

const jpegOf = (canvas: HTMLCanvasElement, quality: number) => canvas.toDataURL('image/jpeg', quality).split(',')[1]!;

/** Asks once more for what the page shows already, now through the service worker, which keeps it. */
export function keepShownPictures(): void {
  for (const { src } of document.querySelectorAll<HTMLImageElement>('img[src*="/pictures/"]')) fetch(src).catch(() => {});
}

/** Removes every picture of the server's from this phone. */
export async function forgetPictures(): Promise<void> {
  await globalThis.caches?.delete('pictures');
}

/** In a phone's shell no service worker stands between the page and the server, so the page itself has to keep pictures. */
export const drawsKeptPictures = Capacitor.isNativePlatform();

/** From this phone, where it was shown before. */
async function loadKeptPicture(address: string): Promise<Blob> {
  const { keptPicture } = await import('./keptPictures');
  const answer = await keptPicture(address, (work) => void work.catch(() => {}));
  if (!answer.ok) throw new Error(`There is no picture at ${address}`);
  return answer.blob();
}

/** Draws a picture of the server's as soon as it comes near the screen. The answer ends it. */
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

/** Whether a picture that was lost on the way gets through by now. */
export function canBeDrawn(address: string, isKept: boolean): Promise<boolean> {
  const decode = () => Object.assign(new Image(), { src: address }).decode();
  return (isKept ? loadKeptPicture(address) : decode()).then(
    () => true,
    () => false,
  );
}
