declare module '@journeyapps/wa-sqlite/src/examples/OPFSCoopSyncVFS.js' {
  export interface OPFSCoopSyncVFS extends SQLiteVFS {
    persistentFiles: Map<string, { accessHandle: FileSystemSyncAccessHandle | null }>;
    accessiblePaths: Set<string>;
    lastError: unknown;
    isReady(): Promise<boolean>;
    jAccess(file: string, flags: number, result: DataView): number;
  }
  export const OPFSCoopSyncVFS: new (name: string, module: unknown) => OPFSCoopSyncVFS;
}

/** File functions that only workers have. */
interface FileSystemFileHandle {
  createSyncAccessHandle(): Promise<FileSystemSyncAccessHandle>;
}

interface FileSystemSyncAccessHandle {
  getSize(): number;
  read(target: Uint8Array, place: { at: number }): number;
  write(source: Uint8Array, place: { at: number }): number;
  truncate(size: number): void;
  flush(): void;
  close(): void;
}
