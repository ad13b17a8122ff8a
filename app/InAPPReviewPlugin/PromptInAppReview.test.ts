import { beforeEach, expect, test, vi } from 'vitest';
import { PromptInAppReview } from './PromptInAppReview';

const phone = vi.hoisted(() => ({ platform: '', answer: (_status: string) => {}, fail: () => {}, openedPages: [] as string[] }));

vi.mock('../platform/device', () => ({ isAndroid: () => phone.platform === 'android', isIos: () => phone.platform === 'ios' }));
vi.mock('../platform/storeReview', () => ({
  requestRating: (answered: (status: string) => void, failed: () => void) => Object.assign(phone, { answer: answered, fail: failed }),
  openStorePage: (appId: string) => phone.openedPages.push(appId),
}));

beforeEach(() => {
  vi.useFakeTimers();
  phone.openedPages.length = 0;
});

function pagesOpenedAfter(platform: string, act: () => void, seconds: number): string[] {
  phone.platform = platform;
  PromptInAppReview('android id', 'ios id');
  act();
  vi.advanceTimersByTime(seconds * 1000);
  return phone.openedPages;
}

test.each([
  ['Android opens the store at once', 'android', () => {}, 0, ['android id']],
  ['iOS waits for its own prompt', 'ios', () => phone.answer('requested'), 4.9, []],
  ['and opens the store when none appears', 'ios', () => phone.answer('requested'), 5, ['ios id']],
  ['but not over the prompt', 'ios', () => ['requested', 'shown'].forEach((status) => void phone.answer(status)), 60, []],
  ['nor when asking fails, for then it is open already', 'ios', () => phone.fail(), 0, ['ios id']],
])('%s', (_, platform, act, seconds, pages) => {
  expect(pagesOpenedAfter(platform, act, seconds)).toEqual(pages);
});
