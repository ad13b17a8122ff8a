declare module '@journeyapps/wa-sqlite/src/examples/OPFSCoopSyncVFS.js' {
  export interface OPFSCoopSyncVFS extends SQLiteVFS {
    persistentFiles: Map<string, { accessHandle: { getSize(): number } | null }>;
    accessiblePaths: Set<string>;
    jAccess(file: string, flags: number, result: DataView): number;
  }
  export const OPFSCoopSyncVFS: { create(name: string, module: unknown): Promise<OPFSCoopSyncVFS> };
}

/** What only workers can do with a file. */
interface FileSystemFileHandle {
  createSyncAccessHandle(): Promise<object>;
}
