import { expect, type Locator } from '@playwright/test';

/** A switch follows a moment after the tap, which is too late for Playwright's own `uncheck`. */
export async function switchOff(control: Locator): Promise<void> {
  await control.click();
  await expect(control).not.toBeChecked();
}
