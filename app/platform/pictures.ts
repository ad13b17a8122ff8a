export interface PickedFile {
  name: string;
  type: string;
  /** Base64 text. */
  content: string;
}

/** Opens the phone's chooser; call it in the tap itself. `undefined` when nothing was chosen. */
export function pickFile(accept = 'image/*'): Promise<PickedFile | undefined> {
  const input = Object.assign(document.createElement('input'), { type: 'file', accept });
  return new Promise((resolve, reject) => {
    input.oncancel = () => resolve(undefined);
    input.onchange = () => {
      const file = input.files?.[0];
      if (!file) return resolve(undefined);
      const reader = new FileReader();
      reader.onload = () => resolve({ name: file.name, type: file.type, content: String(reader.result).split(',')[1] ?? '' });
      reader.onerror = () => reject(reader.error);
      reader.readAsDataURL(file);
    };
    input.click();
  });
}
