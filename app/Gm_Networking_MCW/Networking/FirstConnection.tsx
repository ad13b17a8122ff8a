import type { FunctionComponent } from 'react';
import { ActionButton } from '../../ui/ActionButton';
import { NothingHere } from '../../ui/NothingHere';

interface FirstConnectionProps {
  Scene?: FunctionComponent;
  SchoolNetworkEvent(): void;
}

/** For members who are not connected with anybody yet. */
export const FirstConnection = ({ Scene, SchoolNetworkEvent }: FirstConnectionProps) => (
  <NothingHere
    Scene={Scene}
    action={
      <ActionButton look="pill" onClick={SchoolNetworkEvent}>
        Find school friends
      </ActionButton>
    }
  >
    Your first connection is a tap away.
  </NothingHere>
);
