import { ArrowLeft, Menu } from 'lucide-react';
import { showSideMenu } from '../../runtime/screens/sideMenu';
import { IconButton } from '../../ui/IconButton';

/** Leads back where the screen has a way back, and opens the side menu elsewhere. */
export function MenuIcon({ BackEvent }: { BackEvent?(): void }) {
  return BackEvent ? <IconButton Icon={ArrowLeft} label="Back" onClick={BackEvent} /> : <IconButton Icon={Menu} label="Menu" onClick={showSideMenu} />;
}
