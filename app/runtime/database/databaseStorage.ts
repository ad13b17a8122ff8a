import { OPFSCoopSyncVFS } from '@journeyapps/wa-sqlite/src/examples/OPFSCoopSyncVFS.js';
import { FileInMemory } from './fileInMemory';

/** Longer than a page takes to close, also on a busy phone. */
const patienceSeconds = 5;

/** What browsers say of a file that another page holds; the second is Safari's way. */
const heldElsewhere = ['NoModificationAllowedError', 'InvalidStateError'];

/** The database's files. They outlast a page that is closed or reloaded in the middle of a write. */
export async function openStorage(name: string, module: unknown): Promise<OPFSCoopSyncVFS> {
  openFilesInMemory();
  // Its own `create` also makes ten files for temporary tables, for which every start would wait. Ours stay in memory.
  const storage = new OPFSCoopSyncVFS(name, module);
  await storage.isReady();
  findLeftJournals(storage);
  return storage;
}

/** The system can close files for good while the app lies in the background. */
export const isClosedBySystem = ({ lastError }: OPFSCoopSyncVFS) => (lastError as DOMException | undefined)?.name === 'InvalidStateError';

/** A page that is closing holds its files a little longer than the lock on them, and is waited for. */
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
 * The storage looks for a journal only when it first meets the file. One that another page leaves
 * later must be found too, because it undoes what that page had half written.
 */
function findLeftJournals(storage: OPFSCoopSyncVFS): void {
  const { jAccess } = storage;
  storage.jAccess = (file, ...others) => {
    const { pathname } = new URL(file, 'file://');
    if (storage.persistentFiles.get(pathname)?.accessHandle?.getSize()) storage.accessiblePaths.add(pathname);
    return jAccess.call(storage, file, ...others);
  };
}
