import { type KeyboardEvent, memo, useId, useRef, useState } from 'react';
import { type Audience, peopleToTag } from '../../Gm_Feeds_MCS/posts';
import { fullName, type Person } from '../../Gm_Networking_MCS/people';
import { isForSuggestion } from '../../platform/keyboard';
import { useList } from '../../runtime/questions/list';
import { filtered, firstOf } from '../../runtime/questions/listState';
import { announce } from '../../runtime/screens/voice';
import { inOneLine } from '../../runtime/texts/format';
import { Card } from '../../ui/frames/Card';
import { Chip } from '../../ui/frames/Chip';
import { SectionHeader } from '../../ui/frames/SectionHeader';
import { Matched } from '../../ui/lists/Matched';
import { SearchField } from '../../ui/lists/SearchField';
import { StatedList } from '../../ui/lists/StatedList';
import { Portrait } from '../../ui/pictures/Picture';
import styles from './TagConnections.module.css';

interface TagConnectionsProps {
  /** The post's audience. */
  audience: Audience;
  tagged: Person[];
  onChange(change: { tagged: Person[] }): void;
}

const title = 'Tag people';
/** More suggestions would slow down typing on a slow phone. */
const atATime = 40;

const steps: Record<string, number> = { ArrowDown: 1, ArrowUp: -1 };

/** Lets the author tag close connections who can read the post, and who then get a notification. Suggestions appear while searching. */
export const TagConnections = memo(function TagConnections({ audience, tagged, onChange }: TagConnectionsProps) {
  const [searchText, setSearchText] = useState('');
  const [isOpen, setIsOpen] = useState(false);
  /** The suggestion selected with the arrow keys; -1 for none. */
  const [place, setPlace] = useState(-1);
  const [length, setLength] = useState(atATime);
  const search = useRef<HTMLDivElement>(null);
  const listId = useId();
  const isTagged = ({ UserID }: Person) => tagged.some((person) => person.UserID === UserID);
  const readers = useList(peopleToTag(audience));
  // Keep the chip until all readers have loaded. The server only notifies people who can read the post.
  const isReader = ({ UserID }: Person) =>
    readers.is === 'ready' ? !!readers.rest || readers.rows.some((reader) => reader.UserID === UserID) : readers.is !== 'empty';
  const all = filtered(useList(peopleToTag(audience), searchText.trim()), (person) => person.IsClose && !isTagged(person));
  const found = firstOf(all, length, () => setLength(length + atATime));
  const people = isOpen && found.is === 'ready' ? found.rows : [];
  const reached = people[place];
  const idOf = ({ UserID }: Person) => `${listId}-${UserID}`;

  function show(isShown: boolean): void {
    setIsOpen(isShown);
    setLength(atATime);
    setPlace(-1);
  }

  /** Also scrolls the field to the top, because the keyboard leaves little room for suggestions. */
  function SearchInputOnChange(typed: string): void {
    setSearchText(typed);
    show(true);
    search.current!.scrollIntoView();
  }

  function ListItemOnClick(person: Person): void {
    onChange({ tagged: [...tagged, person] });
    void announce(`Tagged: ${fullName(person)}`);
    setSearchText('');
    show(false);
  }

  function keyPressed(event: KeyboardEvent): void {
    if (isForSuggestion(event.nativeEvent)) return;
    const step = steps[event.key];
    if (step) {
      const next = (place + step + people.length) % people.length || 0;
      setIsOpen(true);
      setPlace(next);
      if (people[next]) document.getElementById(idOf(people[next]))!.scrollIntoView({ block: 'nearest' });
    } else if (event.key === 'Enter' && reached) ListItemOnClick(reached);
    else if (event.key === 'Escape' && isOpen) show(false);
    else return;
    event.preventDefault();
  }

  return (
    <section aria-label={title}>
      <SectionHeader title={title} />
      <div ref={search} className={styles.search}>
        <SearchField
          label="Search by name"
          value={searchText}
          onChange={SearchInputOnChange}
          role="combobox"
          aria-expanded={isOpen}
          aria-controls={listId}
          aria-activedescendant={reached && idOf(reached)}
          onClick={() => show(true)}
          onBlur={() => show(false)}
          onKeyDown={keyPressed}
        />
        {isOpen && (
          // Stops the suggestions from taking the focus, which would close them.
          // biome-ignore lint/a11y/noStaticElementInteractions: it isn't a control
          <div className={styles.suggestions} tabIndex={-1} onMouseDown={(event) => event.preventDefault()}>
            <StatedList
              list={found}
              empty={searchText ? 'No one by that name can see this post.' : 'No one else in your close network can see this post.'}
              searchText={searchText}
            >
              {(people) => (
                <Card isPadded={false}>
                  <div role="listbox" id={listId} aria-label={title}>
                    {people.map((person) => (
                      <Suggestion
                        key={person.UserID}
                        id={idOf(person)}
                        person={person}
                        typed={searchText}
                        isReached={person === reached}
                        onClick={() => ListItemOnClick(person)}
                      />
                    ))}
                  </div>
                </Card>
              )}
            </StatedList>
          </div>
        )}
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

interface SuggestionProps {
  id: string;
  person: Person;
  typed: string;
  isReached: boolean;
  onClick(): void;
}

function Suggestion({ id, person, typed, isReached, onClick }: SuggestionProps) {
  const { Title, BatchName, IMAGEBINARY } = person;
  const name = fullName(person);
  return (
    <button type="button" role="option" id={id} className={styles.suggestion} tabIndex={-1} aria-selected={isReached} onClick={onClick}>
      <Portrait picture={IMAGEBINARY} name={name} />
      <span className={styles.texts}>
        <strong dir="auto">
          <Matched text={name} typed={typed} />
        </strong>
        <span dir="auto">{inOneLine(Title, BatchName)}</span>
      </span>
    </button>
  );
}
