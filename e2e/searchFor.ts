import { expect, type Locator, type Page } from '@playwright/test';

/** Searches a list and waits until only matching rows are left: a tap on a row that is still moving would miss. */
export async function searchFor(place: Page | Locator, typed: string): Promise<void> {
  await place.getByRole('searchbox').fill(typed);
  await expect(place.getByRole('listitem').filter({ hasNotText: typed })).toHaveCount(0);
}
