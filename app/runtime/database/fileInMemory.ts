interface Range {
  from: number;
  to: number;
}

/**
 * Keeps an open file in memory, which is safe because nobody else can change it. SQLite reads and writes in many small steps, each
 * of which may be a call to another process. Changes are written to disk only when they have to be.
 */
export class FileInMemory implements FileSystemSyncAccessHandle {
  readonly #file: FileSystemSyncAccessHandle;
  #content: Uint8Array<ArrayBuffer>;
  #size: number;
  #waiting: Range[] = [];

  constructor(file: FileSystemSyncAccessHandle) {
    this.#file = file;
    this.#size = file.getSize();
    this.#content = new Uint8Array(this.#size);
    file.read(this.#content, { at: 0 });
  }

  getSize(): number {
    return this.#size;
  }

  read(target: Uint8Array, { at }: { at: number }): number {
    const found = this.#content.subarray(at, Math.min(this.#size, at + target.length));
    target.set(found);
    return found.length;
  }

  write(source: Uint8Array, { at }: { at: number }): number {
    const end = at + source.length;
    if (end > this.#content.length) this.#grow(end * 2);
    this.#content.set(source, at);
    this.#size = Math.max(this.#size, end);
    const last = this.#waiting.at(-1);
    if (last?.to === at) last.to = end;
    else this.#waiting.push({ from: at, to: end });
    return source.length;
  }

  #grow(length: number): void {
    const content = new Uint8Array(length);
    content.set(this.#content);
    this.#content = content;
  }

  truncate(size: number): void {
    this.#file.truncate(size);
    this.#content.fill(0, size);
    this.#size = size;
    // Writing what is cut off would fail on a full disk, and SQLite couldn't undo a failed change.
    this.#waiting = this.#waiting.filter(({ from }) => from < size).map(({ from, to }) => ({ from, to: Math.min(to, size) }));
  }

  flush(): void {
    this.#writeWaiting();
    this.#file.flush();
  }

  close(): void {
    try {
      this.#writeWaiting();
    } finally {
      this.#file.close();
    }
  }

  #writeWaiting(): void {
    for (const { from, to } of this.#waiting) {
      // On a full disk, Chromium returns an error code as a huge number.
      if (this.#file.write(this.#content.subarray(from, to), { at: from }) !== to - from) throw new Error('The disk is full');
    }
    this.#waiting = [];
  }
}
