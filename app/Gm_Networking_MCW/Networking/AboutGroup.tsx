import type { Group } from '../../Gm_Networking_MCS/groups';
import { LongText } from '../../ui/frames/LongText';

export function AboutGroup({ group: { AboutGroup: description } }: { group: Group }) {
  return (
    description && (
      <LongText name="about the group" lines={6}>
        {description}
      </LongText>
    )
  );
}
