import { OnBoardingScreen as Slides } from '../../Gm_Profile_MCW/PreLogin/OnBoardingScreen';
import { returnTo } from '../screens';

/** Shown at the first start. Guests can open it again from their start page. */
export function OnBoardingScreen() {
  return <Slides SkipOnBoarding={() => returnTo('PreLogin')} />;
}
