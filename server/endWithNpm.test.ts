import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { expect, test } from 'vitest';

test('a server that npm has started ends if the shell between them is killed', async () => {
  const waiting = `import('./scripts/endWithNpm.mjs').then(({ endWithNpm }) => { endWithNpm(); console.log('waits'); })`;
  const env = { ...process.env, npm_lifecycle_event: 'start', SERVER: process.execPath, WAITING: waiting };
  const shell = spawn('sh', ['-c', '"$SERVER" -e "$WAITING"; true'], { env, stdio: ['ignore', 'pipe', 'inherit'] });
  await once(shell.stdout, 'data');
  shell.kill('SIGKILL');
  // 'close' comes after the last process that could write to the output has ended.
  await once(shell, 'close');
  expect(shell.signalCode).toBe('SIGKILL');
});
