import type { MouseEvent } from 'react';
import { openLink } from '../../platform/browser';

/** Up to the comma, the full stop or the bracket that may follow it. */
const address = /(https?:\/\/[^\s<>"]*[^\s<>".,;:!?)\]'’”])/;

interface LinkedTextProps {
  /** How much of it is shown. An address that is cut off leads where the whole one does. */
  length?: number;
  children: string;
}

/** What somebody wrote, as typed; the addresses of pages in it lead there. */
export function LinkedText({ length, children }: LinkedTextProps) {
  let rest = length ?? children.length;
  function open(event: MouseEvent<HTMLAnchorElement>): Promise<void> {
    event.preventDefault();
    return openLink(event.currentTarget.href);
  }
  return children.split(address).map((part, place) => {
    const shown = part.slice(0, rest);
    rest -= shown.length;
    if (place % 2 === 0 || !shown) return shown;
    return (
      <a key={place} href={part} onClick={open}>
        {shown}
      </a>
    );
  });
}
