import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect } from '@playwright/test';
import type { GradumServer } from './gradum';

/** Waits for a mail to the address, and returns what the pattern finds in the latest one. */
export async function findInMail({ folder }: GradumServer, to: string, pattern: RegExp): Promise<string> {
  const outbox = join(folder, 'mail');
  const find = () => {
    // The folder is created with the first mail.
    if (!existsSync(outbox)) return undefined;
    const latest = readdirSync(outbox)
      .sort()
      .findLast((name) => name.includes(to));
    return latest && readFileSync(join(outbox, latest), 'utf8').match(pattern)?.[0];
  };
  await expect.poll(find).toBeTruthy();
  return find()!;
}
