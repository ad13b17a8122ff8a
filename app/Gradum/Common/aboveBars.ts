/** How far above the bottom of the screen a message must be, in pixels. It must not cover bars and form buttons: the next tap may be for them. */
export function heightAboveBars(message: HTMLElement): number {
  const { height } = message.getBoundingClientRect();
  const { offsetTop, height: seen } = visualViewport!;
  const sheet = message.closest('dialog');
  // If there is room above a low sheet, the message goes there and covers nothing.
  if (sheet && sheet.offsetTop - offsetTop >= height) return innerHeight - sheet.offsetTop;
  // The keyboard may cover part of the screen.
  let end = offsetTop + seen;
  const feet = [...(message.closest('dialog') ?? document).querySelectorAll('[data-foot]')].map((foot) => foot.getBoundingClientRect());
  for (const { top, bottom } of feet.sort((one, other) => other.bottom - one.bottom)) {
    if (top < end && bottom > end - height) end = top;
  }
  return innerHeight - end;
}
