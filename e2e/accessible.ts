import { expect, type Page } from '@playwright/test';
import axe from 'axe-core';

// Part of the message if a bar covers a control. Scrolling may uncover it, so `findHidden` checks this instead.
const underBar = 'partially obscured';
const rules = { 'target-size': { enabled: true }, 'label-content-name-mismatch': { enabled: true } };

async function findViolations(page: Page): Promise<axe.Result[]> {
  // The script is still there unless the page has been reloaded.
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(axe.source);
  return page.evaluate(async (rules) => {
    const { axe } = window as unknown as { axe: typeof import('axe-core') };
    return (await axe.run({ rules, resultTypes: ['violations'] })).violations;
  }, rules);
}

/** Checks that everybody can read and use the screen, also on a small phone with large text. */
export async function expectAccessible(page: Page, screen: string): Promise<void> {
  await motionsOver(page);
  const faults = (await findViolations(page))
    .flatMap(({ id, nodes }) => nodes.map(({ html, failureSummary }) => `${id}: ${html}\n${failureSummary}`))
    .filter((fault) => !fault.includes(underBar));
  expect.soft(faults, screen).toEqual([]);

  expect.soft(await page.evaluate(findSmallFields), `${screen}, fields into which iPhones zoom`).toEqual([]);

  const size = page.viewportSize()!;
  await page.setViewportSize({ width: 320, height: 640 });
  await page.evaluate(() => document.documentElement.style.setProperty('font-size', '200%'));
  await motionsOver(page);
  expect.soft(await page.evaluate(findHidden), `${screen}, with large text`).toEqual([]);
  await page.evaluate(() => document.documentElement.style.removeProperty('font-size'));
  await page.setViewportSize(size);

  // The browser shows focus rings only after a key has been pressed.
  await page.keyboard.press('Tab');
  expect.soft(await page.evaluate(findUnseenFocus), `${screen}, controls whose focus can't be seen`).toEqual([]);
}

/** Waits until all animations have finished, except endless ones such as the spinner's. */
const motionsOver = (page: Page) =>
  page.evaluate(async () => {
    const passing = document.getAnimations().filter((animation) => Number.isFinite(animation.effect?.getComputedTiming().endTime));
    await Promise.allSettled(passing.map(({ finished }) => finished));
  });

/** Finds fields with text below 16 pixels. Runs in the page. */
const findSmallFields = () =>
  [...document.querySelectorAll('input, select, textarea')]
    .filter((field) => Number.parseFloat(getComputedStyle(field).fontSize) < 16)
    .map((field) => field.outerHTML.slice(0, 80));

/** Finds controls whose focus can't be seen, because a bar covers them or a frame cuts off their ring. Runs in the page. */
function findUnseenFocus(): string[] {
  const front = [...document.querySelectorAll('dialog[open]')].at(-1) ?? document.body;

  function isCovered(element: HTMLElement): boolean {
    const { left, top, right, bottom } = element.getBoundingClientRect();
    const met = document.elementFromPoint((left + right) / 2, (top + bottom) / 2);
    const label = element.closest('label') ?? element;
    return !met || !(label.contains(met) || met.contains(element));
  }

  function isRingCut(element: HTMLElement): boolean {
    const { outlineStyle, outlineWidth, outlineOffset } = getComputedStyle(element);
    const reach = outlineStyle === 'none' ? 0 : Math.max(0, Number.parseFloat(outlineWidth) + Number.parseFloat(outlineOffset));
    const ring = element.getBoundingClientRect();
    for (let frame = element.parentElement; frame && frame !== document.body; frame = frame.parentElement) {
      if (getComputedStyle(frame).overflowY === 'visible') continue;
      const { left, top, right, bottom } = frame.getBoundingClientRect();
      if (ring.left - reach < left - 1 || ring.right + reach > right + 1 || ring.top - reach < top - 1 || ring.bottom + reach > bottom + 1) return true;
    }
    return false;
  }

  const unseen = [...front.querySelectorAll<HTMLElement>('button, a, input, select, textarea, summary')].filter((element) => {
    if (element.tabIndex < 0 || !element.checkVisibility({ visibilityProperty: true })) return false;
    element.focus();
    return document.activeElement === element && (isCovered(element) || isRingCut(element));
  });
  (document.activeElement as HTMLElement).blur();
  return unseen.map((element) => `${element.tagName} ${element.getAttribute('aria-label') ?? element.textContent}`.slice(0, 80));
}

/** Finds texts and controls that are cut off, or covered at every scroll position. Runs in the page. */
function findHidden(): string[] {
  const front = [...document.querySelectorAll('dialog[open]')].at(-1) ?? document.body;
  const ancestors = (element: Element): Element[] => (element.parentElement ? [element.parentElement, ...ancestors(element.parentElement)] : []);
  const clips = (element: Element) => ['hidden', 'clip'].includes(getComputedStyle(element).overflowY);

  function isCut(element: Element): boolean {
    const { left, top, right, bottom } = element.getBoundingClientRect();
    if (left < -1 || right > visualViewport!.width + 1) return true;
    // Texts that are cut after a whole line end with an ellipsis and can be expanded.
    const isShortened = getComputedStyle(element).webkitLineClamp !== 'none';
    const isCutByItself = !element.children.length && clips(element) && !isShortened && !element.matches('input, textarea, select');
    if (isCutByItself && (element.scrollWidth > element.clientWidth + 1 || element.scrollHeight > element.clientHeight + 1)) return true;
    return ancestors(element)
      .filter((ancestor) => ancestor !== document.documentElement && clips(ancestor))
      .some((ancestor) => {
        const frame = ancestor.getBoundingClientRect();
        // `scrollIntoView` can scroll this element, but a finger can't.
        if (ancestor.scrollTop || ancestor.scrollLeft) return true;
        return left < frame.left - 1 || right > frame.right + 1 || top < frame.top - 1 || bottom > frame.bottom + 1;
      });
  }

  function isCovered(element: Element): boolean {
    const { left, top, right, bottom } = element.getBoundingClientRect();
    // Taller elements can be read part by part, so their middle is enough.
    const heights = bottom - top < innerHeight / 2 ? [top + 4, bottom - 4] : [innerHeight / 2];
    return heights.some((height) => {
      const met = document.elementFromPoint((left + right) / 2, height);
      const isOwn = met && (met.contains(element) || element.contains(met) || (met.matches('.covering') && met.parentElement!.contains(element)));
      return !isOwn;
    });
  }

  return [...front.querySelectorAll('button, input, select, textarea, h1, h2, h3, p, label, li span')]
    .filter((element) => element.checkVisibility({ opacityProperty: true, visibilityProperty: true }))
    .filter((element) => !element.closest('[aria-hidden="true"], .visually-hidden'))
    .filter((element) => {
      element.scrollIntoView({ block: 'center', inline: 'center', behavior: 'instant' });
      return isCut(element) || isCovered(element);
    })
    .map((element) => `${element.tagName} ${element.getAttribute('aria-label') ?? element.textContent}`.slice(0, 80));
}
