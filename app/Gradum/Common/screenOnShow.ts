import { createContext, use } from 'react';
import { leave, type ScreenName, screens } from '../screens';

/** The screen that is currently shown. */
export const ScreenOnShow = createContext<ScreenName>('Splash');

/** What the table of screens says about the current screen's frame. */
export function useScreenOnShow(): { BackEvent?: () => Promise<void>; canBePulled?: boolean } {
  const name = use(ScreenOnShow);
  const { back, canBePulled } = screens[name];
  return { BackEvent: back && (() => leave(name)), canBePulled };
}
