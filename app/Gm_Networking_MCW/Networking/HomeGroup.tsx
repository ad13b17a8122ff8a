import type { Group } from '../../Gm_Networking_MCS/groups';
import { LocalAllGroups } from '../../Gm_Networking_MCS/localTables';
import { useStoredList } from '../../runtime/questions/listState';
import { ActionButton } from '../../ui/ActionButton';
import { Card } from '../../ui/Card';
import { SectionHeader } from '../../ui/SectionHeader';
import { StatedList } from '../../ui/StatedList';
import { ListToCome } from '../../ui/ToCome';
import { GroupRow } from './GroupRow';

interface HomeGroupProps {
  GroupOnClick(group: Group): void;
  GroupViewAllEvent(): void;
}

const shown = 6;

/** The member's own groups, from the phone. */
export function HomeGroup({ GroupOnClick, GroupViewAllEvent }: HomeGroupProps) {
  const groups = useStoredList(LocalAllGroups, { where: { IsMember: true }, max: shown });
  return (
    <section aria-label="Your groups">
      <SectionHeader title="Your groups" onViewAll={groups.is === 'ready' ? GroupViewAllEvent : undefined} />
      <StatedList
        list={groups}
        empty="You are in no group yet."
        emptyAction={
          <ActionButton look="pill" onClick={GroupViewAllEvent}>
            Find a group
          </ActionButton>
        }
        skeleton={<ListToCome length={2} />}
      >
        {(rows) => (
          <Card isPadded={false}>
            <ul>
              {rows.map((group) => (
                <GroupRow key={group.GroupID} group={group} onClick={() => GroupOnClick({ ...group, IsBlocked1: false })} />
              ))}
            </ul>
          </Card>
        )}
      </StatedList>
    </section>
  );
}
