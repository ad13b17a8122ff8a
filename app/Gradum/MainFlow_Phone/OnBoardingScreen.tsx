import { OnBoardingScreen as Slides } from '../../Gm_Profile_MCW/PreLogin/OnBoardingScreen';
import { returnTo } from '../screens';

/** Shown at the first start, and from the guests' start page as often as people like. */
export function OnBoardingScreen() {
  return <Slides SkipOnBoarding={() => returnTo('PreLogin')} />;
}
