import { allGroups, type Group } from '../../Gm_Networking_MCS/groups';
import { useList } from '../../runtime/questions/list';
import { listOf } from '../../runtime/questions/listState';
import { Card } from '../../ui/frames/Card';
import { SectionHeader } from '../../ui/frames/SectionHeader';
import { NothingHere } from '../../ui/lists/NothingHere';
import { StatedList } from '../../ui/lists/StatedList';
import { ListToCome } from '../../ui/lists/ToCome';
import { GroupRow } from './GroupRow';
import styles from './HomeGroup.module.css';
import { JoinGroup } from './JoinGroup';

interface HomeGroupProps {
  GroupOnClick(group: Group): void;
  GroupViewAllEvent(): void;
}

const shown = 6;

/** A few groups on the home screen, the member's own first. */
export function HomeGroup({ GroupOnClick, GroupViewAllEvent }: HomeGroupProps) {
  const all = useList(allGroups);
  const groups = all.is === 'ready' ? listOf(all.rows.slice(0, shown)) : all;
  return (
    <section aria-label="Groups" className={styles.groups}>
      <SectionHeader title="Groups" onViewAll={groups.is === 'ready' ? GroupViewAllEvent : undefined} />
      <StatedList
        list={groups}
        empty={
          <NothingHere action="Start the first one" onAction={GroupViewAllEvent}>
            No groups yet.
          </NothingHere>
        }
        skeleton={<ListToCome length={shown} isSquare />}
      >
        {(rows) => (
          <Card isPadded={false}>
            <ul>
              {rows.map((group) => (
                <GroupRow key={group.GroupID} group={group} onClick={() => GroupOnClick(group)} action={<JoinGroup group={group} />} />
              ))}
            </ul>
          </Card>
        )}
      </StatedList>
    </section>
  );
}
