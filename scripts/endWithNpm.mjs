import { readFileSync } from 'node:fs';

/** The process that started this one, and where that is only a shell of npm's, the one above it, as far as the system tells. */
function ancestors() {
  try {
    const [, name, above] = /\((.*)\) \S (\d+)/.exec(readFileSync(`/proc/${process.ppid}/stat`, 'utf8'));
    if (name === 'sh') return `${process.ppid} ${above}`;
  } catch {}
  return `${process.ppid}`;
}

/** Whoever ends npm means the server, which npm does not always tell. */
export function endWithNpm() {
  if (!process.env.npm_lifecycle_event) return;
  const started = ancestors();
  const watch = setInterval(() => {
    if (ancestors() === started) return;
    clearInterval(watch);
    process.kill(process.pid, 'SIGTERM');
  }, 500);
}
