import type { FunctionComponent } from 'react';
import { NothingHere } from '../../ui/NothingHere';

interface FirstGroupProps {
  Scene?: FunctionComponent;
  FindGroupEvent(): void;
}

/** For members who do not belong to a group yet. */
export const FirstGroup = ({ Scene, FindGroupEvent }: FirstGroupProps) => (
  <NothingHere Scene={Scene} action="Find a group" onAction={FindGroupEvent}>
    You're not in any groups yet.
  </NothingHere>
);
