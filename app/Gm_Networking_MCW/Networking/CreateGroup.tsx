import { Lock, LockOpen, UserPlus, X } from 'lucide-react';
import { useState } from 'react';
import { CreateGroup as GroupRequest } from '../../Gm_Networking_IS/groups';
import { createGroup, disbandGroup, editGroup } from '../../Gm_Networking_MCS/changeMembership';
import type { GroupMember } from '../../Gm_Networking_MCS/groupMembers';
import { barredFrom, type Group, membersOf } from '../../Gm_Networking_MCS/groups';
import { fullName, type Person } from '../../Gm_Networking_MCS/people';
import { closingIfLate } from '../../runtime/calls/onItsWay';
import { useAnswer } from '../../runtime/questions/answer';
import { useList } from '../../runtime/questions/list';
import { filtered, precededBy } from '../../runtime/questions/listState';
import { showFeedback } from '../../runtime/screens/feedback';
import { thisVisit } from '../../runtime/screens/navigation';
import { ActionButton } from '../../ui/buttons/ActionButton';
import { IconButton } from '../../ui/buttons/IconButton';
import { ChoiceTile } from '../../ui/forms/ChoiceTile';
import { TextField } from '../../ui/forms/Field';
import { Form } from '../../ui/forms/Form';
import { MissingLists } from '../../ui/forms/MissingLists';
import { TextArea } from '../../ui/forms/TextArea';
import { useForm } from '../../ui/forms/useForm';
import { SectionHeader } from '../../ui/frames/SectionHeader';
import { Stack } from '../../ui/frames/Stack';
import { ConfirmDialog } from '../../ui/sheets/ConfirmDialog';
import { ChooseMembers } from './ChooseMembers';
import styles from './CreateGroup.module.css';
import { GroupPeople } from './GroupPeople';
import { GroupPictureField } from './GroupPictureField';
import { MemberChips } from './MemberChips';

interface CreateGroupProps {
  /** The group to edit; a blank record for a new group. */
  group: Group;
  /** The group has been created, changed or deleted. */
  CreateGroup_Success(): Promise<void>;
}

/** The form for a new or existing group. Changes to its members take effect when the form is sent. */
export function CreateGroup({ group, CreateGroup_Success }: CreateGroupProps) {
  const isNew = !group.GroupID;
  const [question, ask] = useState<'delete' | GroupMember>();
  const [sheet, open] = useState<'add' | 'all'>();
  /** Kept while the sheet is closed. */
  const [ticked, setTicked] = useState<Person[]>([]);

  const form = useForm({
    draft: `group ${group.GroupID}`,
    request: GroupRequest,
    values: {
      Name: group.GroupName,
      Aboutgroup: group.AboutGroup,
      Imgbase64: '',
      Access: isNew || group.Isopen ? 'open' : 'closed',
      added: [] as Person[],
      removed: [] as GroupMember[],
    },
    check: ({ Name }) => ({ Name: Name.trim() ? '' : 'Give the group a name.' }),
    async send({ Access, added, removed, ...texts }, { changed, deed }) {
      const GroupMembers = added.map(({ UserID }) => UserID);
      const IsOpen = Access === 'open';
      if (isNew) return createGroup({ ...texts, IsOpen, GroupMembers }, deed);
      const { Name, Aboutgroup, Imgbase64 } = changed;
      const RemoveMemberList = removed.map(({ UserID }) => UserID).filter((id) => !GroupMembers.includes(id));
      const changes = { Name, Aboutgroup, Imgbase64, IsOpen: 'Access' in changed ? IsOpen : undefined, GroupMembers, RemoveMemberList };
      return editGroup(group, changes, deed);
    },
    sent() {
      showFeedback('success', isNew ? 'Group created successfully' : 'Group updated successfully');
      return CreateGroup_Success();
    },
  });
  const { Aboutgroup, Access, Imgbase64, added, removed } = form.values;
  const members = useList(membersOf(group));
  const isLeft = ({ UserID }: Person) => removed.every((person) => person.UserID !== UserID);
  const people = precededBy<Person | GroupMember>(added, filtered(members, isLeft));
  const { rows: everybody, rest } = people.is === 'ready' ? people : { rows: [] };
  // The total leaves out people who have been invited but haven't joined yet.
  const count = rest ? Math.max(added.length + group.TOTALMEMBERS - removed.length, everybody.length) : everybody.length;
  const barred = useAnswer(barredFrom(group.GroupID));
  const choice = (access: string) => ({ isChosen: Access === access, onClick: () => form.change({ Access: Access === access ? '' : access }) });

  function chooseMembers(): void {
    const isNew = ({ UserID }: Person) => ticked.every((person) => person.UserID !== UserID);
    setTicked([...ticked, ...added.filter(isNew)]);
    open('add');
  }

  function remove(person: Person | GroupMember): void {
    if (!('GroupID' in person)) {
      const isAnother = ({ UserID }: Person) => UserID !== person.UserID;
      form.change({ added: added.filter(isAnother) });
      setTicked(ticked.filter(isAnother));
    } else if (String(person.UserID) === group.CreatedBy) showFeedback('info', "Sorry you can't remove group admin");
    else ask(person);
  }

  async function deleteGroup(): Promise<void> {
    const isStillHere = thisVisit();
    const leave = async () => isStillHere() && CreateGroup_Success();
    await closingIfLate(disbandGroup(group), leave);
    showFeedback('success', 'Group deleted successfully');
    await leave();
  }

  return (
    <Stack>
      <Form form={form} submit={isNew ? 'Create group' : 'Save'}>
        <GroupPictureField picture={Imgbase64 || group.IMG} hold={form.hold} onChange={(picture) => form.change({ Imgbase64: picture })} />
        <TextField label="Name" {...form.field('Name')} />
        <div>
          <TextArea label="What is it about?" rows={3} {...form.field('Aboutgroup')} />
          <p className={styles.length}>{Aboutgroup.length === 1 ? '1 character' : `${Aboutgroup.length} characters`}</p>
        </div>
        <section aria-label="Members">
          <SectionHeader
            title={`Members ${count || ''}`}
            action={
              <ActionButton look="pill" onClick={chooseMembers} label="Add members">
                <UserPlus size={20} aria-hidden="true" /> Add
              </ActionButton>
            }
          />
          {!isNew && <MissingLists lists={[members]} />}
          <MemberChips people={everybody} count={count} onRemove={remove} onViewAll={() => open('all')} />
        </section>
        <section aria-label="Who can join?">
          <SectionHeader title="Who can join?" />
          <div className={styles.choices}>
            <ChoiceTile Icon={LockOpen} title="Open" detail="Anyone can ask to join" {...choice('open')} />
            <ChoiceTile Icon={Lock} title="Closed" detail="Only people you add yourself" {...choice('closed')} />
          </div>
        </section>
      </Form>
      {!isNew && (
        <ActionButton look="loss" onClick={() => ask('delete')} isDisabled={form.isBusy}>
          Delete group
        </ActionButton>
      )}
      {sheet === 'add' && (
        <ChooseMembers
          ticked={ticked}
          without={barred.is === 'ready' ? barred.answer.filter((id) => removed.every(({ UserID }) => UserID !== id)) : []}
          onTick={setTicked}
          onDone={() => form.change({ added: ticked })}
          ClosePopup={() => open(undefined)}
        />
      )}
      {sheet === 'all' && (
        <GroupPeople
          group={group}
          added={added}
          isShown={isLeft}
          action={(person) => <IconButton Icon={X} size={20} label={`Remove ${fullName(person)}`} onClick={() => remove(person)} />}
          ClosePopup={() => open(undefined)}
        />
      )}
      {question === 'delete' && (
        <ConfirmDialog
          title={`Delete ${group.GroupName}?`}
          text="It will be gone for all its members. You can't undo this."
          confirm="Delete"
          onConfirm={deleteGroup}
          onClose={() => ask(undefined)}
        />
      )}
      {typeof question === 'object' && (
        <ConfirmDialog
          title={`Remove ${fullName(question)}?`}
          text={`${question.FName} will be removed from the group when you save.`}
          confirm="Remove"
          onConfirm={() => {
            form.change({ removed: [...removed, question] });
            ask(undefined);
          }}
          onClose={() => ask(undefined)}
        />
      )}
    </Stack>
  );
}
