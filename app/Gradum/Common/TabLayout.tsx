import { returnTo } from '../screens';
import { Layout, type LayoutProps } from './Layout';
import { RightHeaderIcon } from './RightHeaderIcon';

/** The frame for the main screens of the tabs, with the notification bell at the top. */
export function TabLayout({ OnAndroidBack = () => returnTo('Home'), ...layout }: Omit<LayoutProps, 'BackEvent' | 'HeaderRight' | 'Bottom'>) {
  return <Layout HeaderRight={<RightHeaderIcon />} OnAndroidBack={OnAndroidBack} {...layout} />;
}
