import { type ComponentProps, useEffect, useState } from 'react';
import { onKeyboard, showAccessoryBar } from '../../platform/keyboard';
import { Navigation } from './Navigation';

/** The tabs of the main screens. */
export function BottomBarNew({ ActiveItem }: ComponentProps<typeof Navigation>) {
  return useShowbtmbar() && <Navigation ActiveItem={ActiveItem} />;
}

/** A bar at the foot of a screen makes room while somebody types. */
export function useShowbtmbar(): boolean {
  const [Showbtmbar, ShowBar] = useState(true);
  useEffect(
    () =>
      onKeyboard({
        willShow() {
          ShowBar(false);
          void showAccessoryBar();
        },
        didHide: () => ShowBar(true),
      }),
    [],
  );
  return Showbtmbar;
}
