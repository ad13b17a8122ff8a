import { store } from '../store';

const isShown = store(false);

export const useSideMenu = isShown.use;
export const showSideMenu = () => isShown.set(true);
export const hideSideMenu = () => isShown.set(false);
