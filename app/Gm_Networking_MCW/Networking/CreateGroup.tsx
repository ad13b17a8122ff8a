import { Lock, LockOpen, UserPlus } from 'lucide-react';
import { useState } from 'react';
import { CreateGroup as GroupRequest } from '../../Gm_Networking_IS/groups';
import { create, disband, edit, turnAway } from '../../Gm_Networking_MCS/changeStanding';
import type { GroupMember } from '../../Gm_Networking_MCS/groupMembers';
import { barredFrom, type Group, peopleOf } from '../../Gm_Networking_MCS/groups';
import { fullName, type Person } from '../../Gm_Networking_MCS/people';
import { useAnswer } from '../../runtime/questions/answer';
import { useList } from '../../runtime/questions/list';
import { showFeedback } from '../../runtime/screens/feedback';
import { ActionButton } from '../../ui/ActionButton';
import { ChoiceTile } from '../../ui/ChoiceTile';
import { TextField } from '../../ui/Field';
import { Form } from '../../ui/Form';
import { Question } from '../../ui/Question';
import { SectionHeader } from '../../ui/SectionHeader';
import { TextArea } from '../../ui/TextArea';
import { useForm } from '../../ui/useForm';
import { ChooseMembers } from './ChooseMembers';
import styles from './CreateGroup.module.css';
import { GroupPictureField } from './GroupPictureField';
import { MemberChips } from './MemberChips';
import { RemoveMembers } from './RemoveMembers';

interface CreateGroupProps {
  /** The group to edit; a blank one for a new group. */
  group: Group;
  /** It has been created or changed. */
  CreateGroup_Success(): Promise<void>;
  DeleteGroup_Success(): void;
}

/** The form of a group. What happens to its members happens when it is sent. */
export function CreateGroup({ group, CreateGroup_Success, DeleteGroup_Success }: CreateGroupProps) {
  const isNew = !group.GroupID;
  const [question, ask] = useState<'delete' | GroupMember>();
  const [sheet, open] = useState<'add' | 'all'>();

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
    async send({ Access, added, removed, ...texts }) {
      const changed = { ...texts, IsOpen: Access === 'open', GroupMembers: added.map(({ UserID }) => UserID) };
      if (isNew) return create(changed);
      await edit(group, changed);
      for (const person of removed) if (!changed.GroupMembers.includes(person.UserID)) await turnAway(person);
    },
    sent() {
      showFeedback('success', isNew ? 'Group created successfully' : 'Group updated successfully');
      return CreateGroup_Success();
    },
  });
  const { Aboutgroup, Access, Imgbase64, added, removed } = form.values;
  const people = useList(peopleOf(group));
  const isRemoved = ({ UserID }: Person) => removed.some((person) => person.UserID === UserID);
  const present = people.is === 'ready' ? people.rows.filter((person) => !person.IsWaiting && !isRemoved(person)) : [];
  const everybody = [...added, ...present];
  const barred = useAnswer(barredFrom(group.GroupID));
  const choice = (access: string) => ({ isChosen: Access === access, onClick: () => form.change({ Access: Access === access ? '' : access }) });

  function remove(person: Person): void {
    const member = present.find((one) => one === person);
    if (!member) form.change({ added: added.filter((one) => one !== person) });
    else if (String(member.UserID) === group.CreatedBy) showFeedback('info', "Sorry you can't remove group admin");
    else ask(member);
  }

  async function deleteGroup(): Promise<void> {
    await disband(group);
    showFeedback('success', 'Group deleted successfully');
    DeleteGroup_Success();
  }

  return (
    <>
      <Form form={form} submit={isNew ? 'Create group' : 'Save'} isTall>
        <GroupPictureField picture={Imgbase64 || group.IMG} hold={form.hold} onChange={(picture) => form.change({ Imgbase64: picture })} />
        <TextField label="Name" {...form.field('Name')} />
        <div>
          <TextArea label="What is it about?" rows={3} {...form.field('Aboutgroup')} />
          <p className={styles.length}>{Aboutgroup.length === 1 ? '1 character' : `${Aboutgroup.length} characters`}</p>
        </div>
        <section aria-label="Members">
          <SectionHeader
            title={`Members ${everybody.length || ''}`}
            action={
              <ActionButton look="pill" onClick={() => open('add')} label="Add members">
                <UserPlus size={20} aria-hidden="true" /> Add
              </ActionButton>
            }
          />
          <MemberChips people={everybody} onRemove={remove} onViewAll={() => open('all')} />
        </section>
        <section aria-label="Who can join?">
          <SectionHeader title="Who can join?" />
          <div className={styles.choices}>
            <ChoiceTile Icon={LockOpen} title="Open" detail="Everybody may ask to join" {...choice('open')} />
            <ChoiceTile Icon={Lock} title="Closed" detail="Only people whom you add yourself" {...choice('closed')} />
          </div>
        </section>
        {!isNew && (
          <ActionButton look="plain" onClick={() => ask('delete')}>
            Delete group
          </ActionButton>
        )}
      </Form>
      {sheet === 'add' && (
        <ChooseMembers
          chosen={added}
          without={[...present.map(({ UserID }) => UserID), ...(barred.is === 'ready' ? barred.answer : [])]}
          onChoose={(added) => form.change({ added })}
          ClosePopup={() => open(undefined)}
        />
      )}
      {sheet === 'all' && <RemoveMembers people={everybody} onRemove={remove} ClosePopup={() => open(undefined)} />}
      {question === 'delete' && (
        <Question
          title={`Delete ${group.GroupName}?`}
          text="The group disappears for all its members. This cannot be undone."
          confirm="Delete"
          onConfirm={deleteGroup}
          onClose={() => ask(undefined)}
        />
      )}
      {typeof question === 'object' && (
        <Question
          title={`Remove ${fullName(question)}?`}
          text={`${question.FName} is out of the group as soon as you save.`}
          confirm="Remove"
          onConfirm={() => {
            form.change({ removed: [...removed, question] });
            ask(undefined);
          }}
          onClose={() => ask(undefined)}
        />
      )}
    </>
  );
}
