import { createContext, use } from 'react';
import { leave, type ScreenName, screens } from '../screens';

/** The screen that is currently shown. */
export const ScreenOnShow = createContext<ScreenName>('Splash');

/** What the table of screens says about the current screen's frame. */
export function useScreenOnShow(): { BackEvent?: () => Promise<void>; canBePulled?: boolean; ActiveItem?: number } {
  const name = use(ScreenOnShow);
  const { back, canBePulled, ActiveItem } = screens[name];
  return { BackEvent: back && (() => leave(name)), canBePulled, ActiveItem };
}
