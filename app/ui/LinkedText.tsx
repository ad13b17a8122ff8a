import type { MouseEvent } from 'react';
import { openLink } from '../platform/browser';

/** Up to the comma, the full stop or the bracket that may follow it. */
const address = /(https?:\/\/[^\s<>"]*[^\s<>".,;:!?)\]'’”])/;

/** What somebody wrote, as typed; the addresses of pages in it lead there. */
export function LinkedText({ children }: { children: string }) {
  function open(event: MouseEvent<HTMLAnchorElement>): Promise<void> {
    event.preventDefault();
    return openLink(event.currentTarget.href);
  }
  return children.split(address).map((part, place) =>
    place % 2 ? (
      <a key={place} href={part} onClick={open}>
        {part}
      </a>
    ) : (
      part
    ),
  );
}
