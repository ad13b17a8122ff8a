import { type Group, myGroups } from '../../Gm_Networking_MCS/groups';
import { useList } from '../../runtime/questions/list';
import { filtered } from '../../runtime/questions/listState';
import { ActionButton } from '../../ui/ActionButton';
import { Card } from '../../ui/Card';
import { NothingHere } from '../../ui/NothingHere';
import { SectionHeader } from '../../ui/SectionHeader';
import { StatedList } from '../../ui/StatedList';
import { ListToCome } from '../../ui/ToCome';
import { GroupRow } from './GroupRow';

interface HomeGroupProps {
  GroupOnClick(group: Group): void;
  GroupViewAllEvent(): void;
}

const shown = 6;

/** The first of the member's own groups. */
export function HomeGroup({ GroupOnClick, GroupViewAllEvent }: HomeGroupProps) {
  const groups = filtered(useList(myGroups), ({ IsMember }) => IsMember);
  const findGroup = (
    <ActionButton look="pill" onClick={GroupViewAllEvent}>
      Find a group
    </ActionButton>
  );
  return (
    <section aria-label="Your groups">
      <SectionHeader title="Your groups" onViewAll={groups.is === 'ready' ? GroupViewAllEvent : undefined} />
      <StatedList list={groups} empty={<NothingHere action={findGroup}>You're not in any groups yet.</NothingHere>} skeleton={<ListToCome length={2} />}>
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
