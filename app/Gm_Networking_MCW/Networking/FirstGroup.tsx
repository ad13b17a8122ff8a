import type { FunctionComponent } from 'react';
import { ActionButton } from '../../ui/ActionButton';
import { NothingHere } from '../../ui/NothingHere';

interface FirstGroupProps {
  Scene?: FunctionComponent;
  FindGroupEvent(): void;
}

/** For members who do not belong to a group yet. */
export const FirstGroup = ({ Scene, FindGroupEvent }: FirstGroupProps) => (
  <NothingHere
    Scene={Scene}
    action={
      <ActionButton look="pill" onClick={FindGroupEvent}>
        Find a group
      </ActionButton>
    }
  >
    You're not in any groups yet.
  </NothingHere>
);
