import { readFileSync } from 'node:fs';

/** Returns the id of the parent process. If that is only a shell, adds the id of the process above it, which works only on Linux. */
function ancestors() {
  try {
    const [, name, above] = /\((.*)\) \S (\d+)/.exec(readFileSync(`/proc/${process.ppid}/stat`, 'utf8'));
    if (name === 'sh') return `${process.ppid} ${above}`;
  } catch {}
  return `${process.ppid}`;
}

/** Stops the server when npm is stopped, which npm doesn't always do itself. */
export function endWithNpm() {
  if (!process.env.npm_lifecycle_event) return;
  const started = ancestors();
  const watch = setInterval(() => {
    if (ancestors() === started) return;
    clearInterval(watch);
    process.kill(process.pid, 'SIGTERM');
  }, 500);
}
