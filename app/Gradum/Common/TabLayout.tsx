import { returnTo } from '../screens';
import { BottomBarNew } from './BottomBar';
import { Layout, type LayoutProps } from './Layout';
import { RightHeaderIcon } from './RightHeaderIcon';

interface TabLayoutProps extends Omit<LayoutProps, 'BackEvent' | 'HeaderRight' | 'Bottom'> {
  /** The tab of the screen, counted from one. */
  ActiveItem: number;
}

/** The frame of the main screens, between the bell and the tabs. */
export function TabLayout({ ActiveItem, OnAndroidBack = () => returnTo('Home'), ...layout }: TabLayoutProps) {
  return <Layout HeaderRight={<RightHeaderIcon />} Bottom={<BottomBarNew ActiveItem={ActiveItem} />} OnAndroidBack={OnAndroidBack} {...layout} />;
}
