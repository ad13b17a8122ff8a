import { type Group, myGroups } from '../../Gm_Networking_MCS/groups';
import { useList } from '../../runtime/questions/list';
import { filtered } from '../../runtime/questions/listState';
import { Card } from '../../ui/Card';
import { SectionHeader } from '../../ui/SectionHeader';
import { StatedList } from '../../ui/StatedList';
import { ListToCome } from '../../ui/ToCome';
import { FirstGroup } from './FirstGroup';
import { GroupRow } from './GroupRow';

interface HomeGroupProps {
  GroupOnClick(group: Group): void;
  GroupViewAllEvent(): void;
}

const shown = 6;

/** The first of the member's own groups. */
export function HomeGroup({ GroupOnClick, GroupViewAllEvent }: HomeGroupProps) {
  const groups = filtered(useList(myGroups), ({ IsMember }) => IsMember);
  return (
    <section aria-label="Your groups">
      <SectionHeader title="Your groups" onViewAll={groups.is === 'ready' ? GroupViewAllEvent : undefined} />
      <StatedList list={groups} empty={<FirstGroup FindGroupEvent={GroupViewAllEvent} />} skeleton={<ListToCome length={2} />}>
        {(rows) => (
          <Card isPadded={false}>
            <ul>
              {rows.slice(0, shown).map((group) => (
                <GroupRow key={group.GroupID} group={group} onClick={() => GroupOnClick(group)} />
              ))}
            </ul>
          </Card>
        )}
      </StatedList>
    </section>
  );
}
