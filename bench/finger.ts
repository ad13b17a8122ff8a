/*
 * Imitates a finger through the browser's devtools, with evenly spaced touch events.
 */
import type { CDPSession } from '@playwright/test';

type Point = [x: number, y: number];

const step = 40;
const frame = 16;

/** Swipes across the screen as fast as somebody who is looking for something. */
export async function drag(devtools: CDPSession, [startX, startY]: Point, [endX, endY]: Point): Promise<void> {
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    devtools.send('Input.dispatchTouchEvent', { type, touchPoints });
  // From (200, 150) to (200, 750) is 600 pixels, so 15 steps of 40.
  const steps = Math.ceil(Math.hypot(endX - startX, endY - startY) / step);
  await touch('touchStart', { x: startX, y: startY });
  // Counts from 1 so that the last share is exactly 1 and the finger stops at the end point.
  for (let taken = 1; taken <= steps; taken += 1) {
    const share = taken / steps;
    const moved = touch('touchMove', { x: startX + (endX - startX) * share, y: startY + (endY - startY) * share });
    // Waits for the browser's answer too, so moves never pile up on a slow page.
    await Promise.all([moved, new Promise((resolve) => setTimeout(resolve, frame))]);
  }
  await touch('touchEnd');
}
