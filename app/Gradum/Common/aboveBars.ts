const bars = 'header, [data-foot]';
// Without `for`, a label is the whole row of a switch, which a message may cover.
const fields = 'label[for], textarea, select, [role="combobox"], input:not([type="checkbox"], [type="radio"], [type="file"])';

/**
 * How far above the bottom of the screen a message must be, in pixels. It takes the lowest place where it covers no bar, no form button
 * and no text field: the next tap may be for them. On a crowded screen, fields are the most important.
 */
export function heightAboveBars(message: HTMLElement): number {
  const { height } = message.getBoundingClientRect();
  const { offsetTop, height: seen } = visualViewport!;
  const sheet = message.closest('dialog');
  // If there is room above a low sheet, the message goes there and covers nothing. iPhones would cut it off if the sheet scrolls.
  if (sheet && sheet.scrollHeight <= sheet.clientHeight && sheet.offsetTop - offsetTop >= height) return innerHeight - sheet.offsetTop;

  /** The bottom edge of the lowest place that is free of these elements. */
  function lowestWithout(elements: string): number {
    // The keyboard may cover part of the screen.
    let end = offsetTop + seen;
    const boxes = [...(sheet ?? document).querySelectorAll(elements)].map((element) => element.getBoundingClientRect());
    for (const { top, bottom } of boxes.sort((one, other) => other.bottom - one.bottom)) {
      if (top < end && bottom > end - height) end = top;
    }
    return end;
  }

  const ends = [`${bars}, ${fields}`, fields, bars].map(lowestWithout);
  return innerHeight - (ends.find((end) => end - height >= offsetTop) ?? offsetTop + seen);
}
