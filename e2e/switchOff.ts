import { expect, type Locator } from '@playwright/test';

/** Replaces Playwright's `uncheck`, which fails because the switch changes a moment after the tap. */
export async function switchOff(control: Locator): Promise<void> {
  await control.click();
  await expect(control).not.toBeChecked();
}
