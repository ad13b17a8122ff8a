import { returnTo } from '../screens';
import { BottomBarNew } from './BottomBar';
import { Layout, type LayoutProps } from './Layout';
import { RightHeaderIcon } from './RightHeaderIcon';

interface TabLayoutProps extends Omit<LayoutProps, 'BackEvent' | 'HeaderRight' | 'Bottom'> {
  /** The selected tab, counted from 1. */
  ActiveItem: number;
}

/** The frame for the main screens, with the notification bell at the top and the tabs at the bottom. */
export function TabLayout({ ActiveItem, OnAndroidBack = () => returnTo('Home'), ...layout }: TabLayoutProps) {
  return <Layout HeaderRight={<RightHeaderIcon />} Bottom={<BottomBarNew ActiveItem={ActiveItem} />} OnAndroidBack={OnAndroidBack} {...layout} />;
}
