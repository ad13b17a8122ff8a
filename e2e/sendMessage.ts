import type { Page } from '@playwright/test';

/** The conversation must be open. */
export async function sendMessage(page: Page, text: string): Promise<void> {
  await page.getByRole('textbox', { name: 'Type Something here' }).fill(text);
  await page.getByRole('button', { name: 'Send', exact: true }).click();
}
