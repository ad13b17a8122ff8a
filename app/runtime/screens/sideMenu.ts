let isShown = false;
const listeners = new Set<() => void>();

function show(shown: boolean): void {
  isShown = shown;
  for (const listener of listeners) listener();
}

export const showSideMenu = () => show(true);
export const hideSideMenu = () => show(false);
export const isSideMenuShown = () => isShown;

export function onSideMenu(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}
