import { beforeEach, expect, test, vi } from 'vitest';
import { PromptInAppReview } from './PromptInAppReview';

const phone = vi.hoisted(() => ({ isAndroid: false, takesWishes: true, showsPrompt: true, openedPages: [] as string[] }));

vi.mock('../platform/device', () => ({ isAndroid: () => phone.isAndroid }));
vi.mock('../platform/otherApps', () => ({ isComingToFront: async () => phone.showsPrompt }));
vi.mock('../platform/storeReview', () => ({
  requestRating: async () => phone.takesWishes,
  openStorePage: async (appId: string) => phone.openedPages.push(appId),
}));

beforeEach(() => {
  phone.openedPages.length = 0;
});

test.each([
  ['Android opens the store page', { isAndroid: true }, ['android id']],
  ['an iPhone shows only its own prompt', {}, []],
  ['an iPhone opens the store page if no prompt appears', { showsPrompt: false }, ['ios id']],
  ['an iPhone opens the store page if the prompt is unavailable', { takesWishes: false }, ['ios id']],
])('%s', async (_, traits, pages) => {
  Object.assign(phone, { isAndroid: false, takesWishes: true, showsPrompt: true }, traits);
  await PromptInAppReview('android id', 'ios id');
  expect(phone.openedPages).toEqual(pages);
});
