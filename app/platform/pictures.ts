export interface PickedFile {
  name: string;
  type: string;
  /** In bytes. */
  size: number;
  /** Base64 text. */
  content: string;
}

/** Opens the phone's chooser; call it in the tap itself. `undefined` when nothing was chosen. A file of more than `mostBytes` comes without its content. */
export function pickFile(accept = 'image/*', mostBytes = Number.POSITIVE_INFINITY): Promise<PickedFile | undefined> {
  const input = Object.assign(document.createElement('input'), { type: 'file', accept });
  return new Promise((resolve, reject) => {
    input.oncancel = () => resolve(undefined);
    input.onchange = () => {
      const file = input.files?.[0];
      if (!file) return resolve(undefined);
      const { name, type, size } = file;
      if (size > mostBytes) return resolve({ name, type, size, content: '' });
      const reader = new FileReader();
      reader.onload = () => resolve({ name, type, size, content: String(reader.result).split(',')[1] ?? '' });
      reader.onerror = () => reject(reader.error);
      reader.readAsDataURL(file);
    };
    input.click();
  });
}

/** The picture upright and small enough to send: a JPEG, as Base64 text. Raises an error where the phone cannot read it. */
export async function scalePicture(content: string, mostBytes: number, longestSide = 640): Promise<string> {
  const picture = new Image();
  picture.src = `data:;base64,${content}`;
  await picture.decode();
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

/** Empties what the service worker keeps. */
export async function forgetPictures(): Promise<void> {
  await globalThis.caches?.delete('pictures');
}
