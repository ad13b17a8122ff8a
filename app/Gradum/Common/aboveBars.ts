/** How high a message must stand over the lower edge of the screen, to cover no bar and no form's button: the next tap may be for them. */
export function heightAboveBars(message: HTMLElement): number {
  const { height } = message.getBoundingClientRect();
  const { offsetTop, height: seen } = visualViewport!;
  const sheet = message.closest('dialog');
  // Where a low sheet leaves room above it, nothing of it is covered.
  if (sheet && sheet.offsetTop - offsetTop >= height) return innerHeight - sheet.offsetTop;
  // The keyboard may cover the rest.
  let end = offsetTop + seen;
  const feet = [...(message.closest('dialog') ?? document).querySelectorAll('[data-foot]')].map((foot) => foot.getBoundingClientRect());
  for (const { top, bottom } of feet.sort((one, other) => other.bottom - one.bottom)) {
    if (top < end && bottom > end - height) end = top;
  }
  return innerHeight - end;
}
