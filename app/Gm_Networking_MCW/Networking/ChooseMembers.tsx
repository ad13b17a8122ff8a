import { useState } from 'react';
import { closeNetwork } from '../../Gm_Networking_MCS/members';
import { fullName, type Person } from '../../Gm_Networking_MCS/people';
import { useList, wholeList } from '../../runtime/questions/list';
import { filtered } from '../../runtime/questions/listState';
import { ActionButton } from '../../ui/buttons/ActionButton';
import { useTap } from '../../ui/buttons/useTap';
import { Checkbox } from '../../ui/forms/Checkbox';
import { LongList } from '../../ui/lists/LongList';
import { Matched } from '../../ui/lists/Matched';
import { SearchField } from '../../ui/lists/SearchField';
import { StatedList } from '../../ui/lists/StatedList';
import { Portrait } from '../../ui/pictures/Picture';
import { BottomSheet } from '../../ui/sheets/BottomSheet';
import styles from './ChooseMembers.module.css';
import { nobodyFound } from './InviteFriend';

interface ChooseMembersProps {
  ticked: Person[];
  /** Ids of members who aren't offered. */
  without: number[];
  onTick(change: (ticked: Person[]) => Person[]): void;
  onDone(): void;
  ClosePopup(): void;
}

/** The close network, with a checkbox for each member. */
export function ChooseMembers({ ticked, without, onTick, onDone, ClosePopup }: ChooseMembersProps) {
  const [Search, setSearch] = useState('');
  const searchText = Search.trim();
  const isOffered = (person: Person) => person.IsClose && !without.includes(person.UserID);
  const offered = filtered(useList(closeNetwork, searchText), isOffered);
  const isWhole = offered.is === 'ready' && !offered.rest;
  const tickAll = useTap(async () => {
    if (offered.is !== 'ready') return;
    tick(offered.rows, true);
    if (isWhole) return;
    const all = await wholeList(closeNetwork, searchText);
    // Some of the first rows may have been unticked in the meantime.
    const known = new Set(offered.rows.map(({ UserID }) => UserID));
    tick(
      all.filter((person) => isOffered(person) && !known.has(person.UserID)),
      true,
    );
  });
  const ids = new Set(ticked.map(({ UserID }) => UserID));
  const isTicked = ({ UserID }: Person) => ids.has(UserID);

  function tick(people: Person[], isChecked: boolean): void {
    const changed = new Set(people.map(({ UserID }) => UserID));
    onTick((ticked) => [...ticked.filter(({ UserID }) => !changed.has(UserID)), ...(isChecked ? people : [])]);
  }

  return (
    <BottomSheet
      title="Add members"
      isTall
      footer={
        <ActionButton
          isBusy={tickAll.isBusy}
          onClick={() => {
            onDone();
            ClosePopup();
          }}
        >
          Done
        </ActionButton>
      }
      onClose={ClosePopup}
    >
      <SearchField label="Search by name" value={Search} onChange={setSearch} />
      <StatedList list={offered} empty={Search ? nobodyFound : "There's no one else in your close network."} searchText={Search}>
        {(people) => (
          <>
            <div className={styles.all}>
              <Checkbox
                isChecked={tickAll.isBusy || (isWhole && people.every(isTicked))}
                onChange={(isChecked) => {
                  if (isChecked) void tickAll.tap();
                  else if (!tickAll.isBusy) tick(people, false);
                }}
              >
                Select all
              </Checkbox>
            </div>
            <LongList rows={people} rowHeight={60}>
              {(person) => (
                <li key={person.UserID} className={styles.person}>
                  <Checkbox isChecked={isTicked(person)} onChange={(isChecked) => tick([person], isChecked)}>
                    <Portrait picture={person.IMAGEBINARY} name={fullName(person)} />
                    <span className={styles.name}>
                      <Matched text={fullName(person)} typed={Search} />
                    </span>
                  </Checkbox>
                </li>
              )}
            </LongList>
          </>
        )}
      </StatedList>
    </BottomSheet>
  );
}
