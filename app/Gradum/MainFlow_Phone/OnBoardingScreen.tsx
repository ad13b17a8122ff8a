import { OnBoardingScreen as Slides } from '../../Gm_Profile_MCW/PreLogin/OnBoardingScreen';
import { returnTo } from '../screens';

/** Shown at the first start, and from the landing as often as somebody likes. */
export function OnBoardingScreen() {
  return <Slides SkipOnBoarding={() => returnTo('PreLogin')} />;
}
