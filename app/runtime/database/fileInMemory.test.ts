import { expect, test } from 'vitest';
import { FileInMemory } from './fileInMemory';

/** A disk of limited size. */
class Disk implements FileSystemSyncAccessHandle {
  content: number[] = [];
  calls = 0;

  constructor(readonly room: number) {}

  getSize = () => this.content.length;

  read(target: Uint8Array, { at }: { at: number }): number {
    const found = this.content.slice(at, at + target.length);
    target.set(found);
    return found.length;
  }

  write(source: Uint8Array, { at }: { at: number }): number {
    this.calls += 1;
    const fitting = [...source].slice(0, Math.max(0, this.room - at));
    fitting.forEach((byte, place) => {
      this.content[at + place] = byte;
    });
    return fitting.length;
  }

  truncate(size: number): void {
    this.content.length = size;
  }

  flush(): void {}
  close(): void {}
}

const bytes = (...values: number[]) => new Uint8Array(values);

test('changes can be read at once, and reach the disk in as few writes as possible', () => {
  const disk = new Disk(100);
  disk.content = [1, 2, 3, 4, 5, 6];
  const file = new FileInMemory(disk);
  file.write(bytes(7), { at: 6 });
  file.write(bytes(8, 9), { at: 7 });
  file.write(bytes(0), { at: 1 });
  const found = new Uint8Array(12);
  expect(file.read(found, { at: 0 })).toBe(9);
  expect([...found]).toEqual([1, 0, 3, 4, 5, 6, 7, 8, 9, 0, 0, 0]);
  expect(disk.calls).toBe(0);

  file.flush();
  expect(disk).toMatchObject({ content: [1, 0, 3, 4, 5, 6, 7, 8, 9], calls: 2 });

  file.truncate(2);
  file.write(bytes(5), { at: 4 });
  file.close();
  expect(new FileInMemory(disk).read(found, { at: 0 })).toBe(5);
  expect([...found.subarray(0, 5)]).toEqual([1, 0, 0, 0, 5]);
});

test('a flush fails if the disk is full, and can be repeated once there is room', () => {
  const disk = new Disk(2);
  const file = new FileInMemory(disk);
  file.write(bytes(1, 2, 3), { at: 0 });
  expect(() => file.flush()).toThrow('The disk is full');
  // What doesn't fit can be cut off.
  file.write(bytes(4), { at: 3 });
  file.truncate(3);
  Object.assign(disk, { room: 3 });
  file.flush();
  expect(disk.content).toEqual([1, 2, 3]);
});
