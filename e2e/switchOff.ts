import { expect, type Locator } from '@playwright/test';

/** The switch changes a moment after the tap, which is too late for Playwright's `uncheck`. */
export async function switchOff(control: Locator): Promise<void> {
  await control.click();
  await expect(control).not.toBeChecked();
}
