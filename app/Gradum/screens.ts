import { navigationBetween } from '../runtime/navigation';
import { long } from '../runtime/record';

/**
 * Every screen with the parameters that its address takes: "/Gradum/NewsView?NewsID=5". The
 * component of that name lies in `MainFlow_Phone`, or in `Common` for the first two.
 */
export const screens = {
  Splash: {},
  InvalidPermissions: {},
  NewsView: { NewsID: long },
};

export type ScreenName = keyof typeof screens;

export const { addressOf, readParameters, openScreen, replaceScreen, goBack } = navigationBetween('Gradum', screens);
