import type { FunctionComponent } from 'react';
import { NothingHere } from '../../ui/lists/NothingHere';

interface FirstConnectionProps {
  Scene?: FunctionComponent;
  SchoolNetworkEvent(): void;
}

/** Shown to members without any connections. */
export const FirstConnection = ({ Scene, SchoolNetworkEvent }: FirstConnectionProps) => (
  <NothingHere Scene={Scene} action="Find school friends" onAction={SchoolNetworkEvent}>
    Your first connection is a tap away.
  </NothingHere>
);
