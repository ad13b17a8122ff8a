import { type ComponentProps, useEffect, useState } from 'react';
import { onKeyboard, showAccessoryBar } from '../../platform/keyboard';
import { Navigation } from './Navigation';

/** The tabs at the bottom of members' screens. */
export function BottomBar({ ActiveItem }: ComponentProps<typeof Navigation>) {
  return useShowbtmbar() && <Navigation ActiveItem={ActiveItem} />;
}

/** Whether to show the bar at the bottom. It is hidden while the keyboard is open. */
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
