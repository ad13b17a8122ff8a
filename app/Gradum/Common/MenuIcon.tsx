import { ArrowLeft, Menu } from 'lucide-react';
import { type MenuAction, showSideMenu } from '../../runtime/sideMenu';
import { IconButton } from '../../ui/IconButton';

interface MenuIconProps {
  MenuAction: MenuAction;
  /** A tap on the arrow; the screen decides where it leads. */
  BackEvent?(): void;
}

export function MenuIcon({ MenuAction, BackEvent }: MenuIconProps) {
  if (MenuAction === 'hidden') return null;
  if (MenuAction === 'back') return <IconButton Icon={ArrowLeft} label="Back" onClick={BackEvent} />;
  return <IconButton Icon={Menu} label="Menu" onClick={showSideMenu} />;
}
