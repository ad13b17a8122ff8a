import type { Page } from '@playwright/test';

/** In the conversation on show. */
export async function sendMessage(page: Page, text: string): Promise<void> {
  await page.getByRole('textbox', { name: 'Type Something here' }).fill(text);
  await page.getByRole('button', { name: 'Send', exact: true }).click();
}
