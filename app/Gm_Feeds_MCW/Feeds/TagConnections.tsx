import { memo, useRef, useState } from 'react';
import { type Audience, peopleToTag } from '../../Gm_Feeds_MCS/posts';
import { fullName, type Person } from '../../Gm_Networking_MCS/people';
import { PersonRow } from '../../Gm_Networking_MCW/Networking/PersonRow';
import { useList } from '../../runtime/questions/list';
import { filtered } from '../../runtime/questions/listState';
import { Card } from '../../ui/Card';
import { Chip } from '../../ui/Chip';
import { Portrait } from '../../ui/Picture';
import { SearchField } from '../../ui/SearchField';
import { SectionHeader } from '../../ui/SectionHeader';
import { StatedList } from '../../ui/StatedList';
import styles from './TagConnections.module.css';

interface TagConnectionsProps {
  /** For whom the post is. */
  audience: Audience;
  tagged: Person[];
  onChange(change: { tagged: Person[] }): void;
}

/** Close connections who can read a post, and hear of it. Those who are not tagged yet are offered while somebody searches. */
export const TagConnections = memo(function TagConnections({ audience, tagged, onChange }: TagConnectionsProps) {
  const [sought, setSought] = useState('');
  const search = useRef<HTMLDivElement>(null);
  const isTagged = ({ UserID }: Person) => tagged.some((person) => person.UserID === UserID);
  const readers = useList(peopleToTag(audience));
  const isReader = ({ UserID }: Person) => (readers.is === 'ready' ? readers.rows.some((reader) => reader.UserID === UserID) : readers.is !== 'empty');

  /** The keyboard leaves little room for the suggestions below the field. */
  function SearchInputOnChange(typed: string): void {
    setSought(typed);
    search.current!.scrollIntoView();
  }

  function ListItemOnClick(person: Person): void {
    onChange({ tagged: [...tagged, person] });
    setSought('');
    // The keyboard leaves, and the suggestions with it.
    (document.activeElement as HTMLElement).blur();
  }

  return (
    <section aria-label="Tag close connections">
      <SectionHeader title="Tag close connections" />
      <div ref={search} className={styles.search}>
        <SearchField label="Search by name" value={sought} onChange={SearchInputOnChange} />
        <Suggestions audience={audience} sought={sought} isOffered={(person) => !isTagged(person)} onChoose={ListItemOnClick} />
      </div>
      <ul className={styles.tagged}>
        {tagged.filter(isReader).map((person) => (
          <Chip
            key={person.UserID}
            picture={<Portrait picture={person.IMAGEBINARY} name={fullName(person)} size={34} />}
            label={`Remove ${fullName(person)}`}
            onRemove={() => onChange({ tagged: tagged.filter((one) => one !== person) })}
          >
            {person.FName}
          </Chip>
        ))}
      </ul>
    </section>
  );
});

interface SuggestionsProps {
  audience: Audience;
  sought: string;
  isOffered(person: Person): boolean;
  onChoose(person: Person): void;
}

function Suggestions({ audience, sought, isOffered, onChoose }: SuggestionsProps) {
  const found = filtered(useList(peopleToTag(audience), sought.trim()), (person) => person.IsClose && isOffered(person));
  return (
    // Some browsers give the focus to no button, but to what is around it.
    <div className={styles.suggestions} tabIndex={-1}>
      <StatedList list={found} empty={sought ? 'Nobody of that name.' : 'Nobody else in your close network would see this post.'}>
        {(people) => (
          <Card isPadded={false}>
            <ul>
              {people.map((person) => (
                <PersonRow key={person.UserID} person={person} typed={sought} onClick={() => onChoose(person)} />
              ))}
            </ul>
          </Card>
        )}
      </StatedList>
    </div>
  );
}
