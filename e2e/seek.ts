import { expect, type Locator, type Page } from '@playwright/test';

/** Looks for something in a list, and waits until the rows that do not fit have gone: a tap at a row that moves goes astray. */
export async function seek(place: Page | Locator, typed: string): Promise<void> {
  await place.getByRole('searchbox').fill(typed);
  await expect(place.getByRole('listitem').filter({ hasNotText: typed })).toHaveCount(0);
}
