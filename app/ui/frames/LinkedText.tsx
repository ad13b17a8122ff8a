import type { MouseEvent } from 'react';
import { openLink } from '../../platform/browser';

/** A web address, without the punctuation that may follow it. */
const address = /(https?:\/\/[^\s<>"]*[^\s<>".,;:!?)\]'’”])/;

interface LinkedTextProps {
  /** How many characters to show. If the end of a link is cut off, it still opens the full address. */
  length?: number;
  children: string;
}

/** A text by a member, unchanged except that web addresses become links. */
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
