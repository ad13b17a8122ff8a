import { OPFSCoopSyncVFS } from '@journeyapps/wa-sqlite/src/examples/OPFSCoopSyncVFS.js';
import { FileInMemory } from './fileInMemory';

/** Longer than a page takes to close, even on a busy phone. */
const patienceSeconds = 5;

/** The errors that browsers throw if another page has the file open. The second one is Safari's. */
const heldElsewhere = ['NoModificationAllowedError', 'InvalidStateError'];

/** Opens the database's files. A page that is closed or reloaded in the middle of a write doesn't damage them. */
export async function openStorage(name: string, module: unknown): Promise<OPFSCoopSyncVFS> {
  openFilesInMemory();
  // The library's own `create` also makes ten files for temporary tables, which would slow down every start. We keep those in memory.
  const storage = new OPFSCoopSyncVFS(name, module);
  await storage.isReady();
  findLeftJournals(storage);
  return storage;
}

/** While the app is in the background, the system may close its files. They can't be used any more then. */
export const isClosedBySystem = ({ lastError }: OPFSCoopSyncVFS) => (lastError as DOMException | undefined)?.name === 'InvalidStateError';

/** Makes the storage keep its open files in memory. A closing page releases its lock a little before its files, so opening is retried for a while. */
function openFilesInMemory(): void {
  const files = FileSystemFileHandle.prototype;
  const createSyncAccessHandle = files.createSyncAccessHandle;
  files.createSyncAccessHandle = async function () {
    const end = Date.now() + patienceSeconds * 1000;
    for (;;) {
      try {
        return new FileInMemory(await createSyncAccessHandle.call(this));
      } catch (error) {
        if (!heldElsewhere.includes((error as DOMException).name) || Date.now() > end) throw error;
        await new Promise((resolve) => setTimeout(resolve, 20));
      }
    }
  };
}

/**
 * The storage normally looks for a journal only when it first opens the file. Later ones, left by another page that closed in the
 * middle of a write, must be found too, so that the half-finished write can be undone.
 */
function findLeftJournals(storage: OPFSCoopSyncVFS): void {
  const { jAccess } = storage;
  storage.jAccess = (file, ...others) => {
    const { pathname } = new URL(file, 'file://');
    if (storage.persistentFiles.get(pathname)?.accessHandle?.getSize()) storage.accessiblePaths.add(pathname);
    return jAccess.call(storage, file, ...others);
  };
}
