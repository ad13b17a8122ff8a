import { expect, test } from './gradum';
import { logIn } from './logIn';

test('the landing stands as a guest has left it, and a school opened once more begins anew', async ({ page }) => {
  await page.goto('/Gradum/PreLogin');
  const people = page.getByRole('region', { name: 'People you may know' });
  await people.getByRole('button', { name: 'Show more people' }).click();
  const last = people.getByRole('listitem').last();
  const name = await last.innerText();
  const slides = page.getByRole('button', { name: 'See what Gradum is about' });
  await slides.click();
  await page.getByRole('button', { name: 'Skip' }).click();
  await expect(slides).toBeInViewport();
  await expect(last).toHaveText(name, { useInnerText: true });

  const school = page.getByRole('region', { name: 'Our schools' }).getByRole('button').last();
  for (const _ of ['the first visit', 'the second']) {
    await school.click();
    await page.getByRole('button', { name: '...more' }).click();
    await page.getByRole('button', { name: 'Back' }).click();
    await expect(school).toBeInViewport();
  }
});

test('two quick taps on the way back lead one screen back, to the place that was left', async ({ page }) => {
  await logIn(page);
  await page.getByRole('button', { name: 'View all: News' }).click();
  await expect(page.getByRole('heading', { name: 'News', level: 1 })).toBeVisible();
  const article = page.getByRole('listitem').last().getByRole('button');
  await article.click();
  await page.getByRole('article').waitFor();
  await page.getByRole('button', { name: 'Back' }).evaluate((back: HTMLElement) => {
    // The second tap comes when the history has moved already, and the article is still on show.
    addEventListener('popstate', () => setTimeout(() => back.click()), { once: true });
    back.click();
  });
  await expect(article).toBeInViewport();
  // Now the rows come after the page.
  await page.reload();
  await expect(article).toBeInViewport();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByText('Hello, Mira')).toBeVisible();
});

test('the lists of networks and of results lead back to where they belong, whatever opened them', async ({ page }) => {
  await logIn(page);
  const back = page.getByRole('button', { name: 'Back' });
  await page.getByRole('button', { name: /people in your network/ }).click();
  await expect(page.getByRole('tab', { name: 'Close Network', selected: true })).toBeVisible();
  await back.click();
  await expect(page.getByRole('heading', { name: 'Recent connections' })).toBeVisible();

  await page.goto('/Gradum/Search');
  await page.getByRole('searchbox').fill('el');
  await page.getByRole('button', { name: 'View All Results of "el"' }).click();
  await expect(page.getByRole('heading', { name: 'Results of "el"' })).toBeVisible();
  await back.click();
  await expect(page.getByText('Hello, Mira')).toBeVisible();
});
