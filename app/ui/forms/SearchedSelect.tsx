import { Check, ChevronDown } from 'lucide-react';
import { useRef, useState } from 'react';
import { useAnnouncedResult } from '../../runtime/screens/useAnnounced';
import { cutAround } from '../../runtime/texts/search';
import { LongList } from '../lists/LongList';
import { Matched } from '../lists/Matched';
import { SearchField } from '../lists/SearchField';
import { BottomSheet } from '../sheets/BottomSheet';
import { Field } from './Field';
import { invitationIn, isChoice, type SelectOption } from './options';
import styles from './SearchedSelect.module.css';

interface SearchedSelectProps {
  label: string;
  error?: string;
  /** The kind of thing to choose, as in "university". */
  thing: string;
  Options: SelectOption[];
  /** The present value, shown until something else is chosen. All options that begin with it are ticked: several countries use "+44". */
  present?: string;
  SelectedCode: string;
  OnItemChange(Id: string): void;
}

/** A choice from a list that is too long to scroll through, with a search. */
export function SearchedSelect({ label, error, thing, Options, present, SelectedCode, OnItemChange }: SearchedSelectProps) {
  const [isOpen, setIsOpen] = useState(false);
  const hasChosen = isChoice(SelectedCode);
  const chosen = hasChosen ? Options.find(({ Code }) => Code === SelectedCode)?.Value : present;
  const isChosen = ({ Code, Value }: SelectOption) => (present && !hasChosen ? Value.startsWith(`${present} `) : Code === SelectedCode);

  function choose(code: string): void {
    setIsOpen(false);
    OnItemChange(code);
  }

  return (
    <>
      <Field label={label} error={error}>
        {(control) => (
          <button
            {...control}
            type="button"
            role="combobox"
            aria-haspopup="dialog"
            aria-expanded={isOpen}
            className={chosen ? styles.control : `${styles.control} ${styles.unchosen}`}
            onClick={() => setIsOpen(true)}
          >
            <span>{chosen || invitationIn(Options)}</span>
            <ChevronDown size={20} aria-hidden="true" />
          </button>
        )}
      </Field>
      {isOpen && (
        <BottomSheet title={label} isTall onClose={() => setIsOpen(false)}>
          <Choices thing={thing} options={Options.some(({ Code }) => isChoice(Code)) ? Options : []} isChosen={isChosen} onChoose={choose} />
        </BottomSheet>
      )}
    </>
  );
}

interface ChoicesProps {
  thing: string;
  options: SelectOption[];
  isChosen(option: SelectOption): boolean;
  onChoose(code: string): void;
}

function Choices({ thing, options, isChosen, onChoose }: ChoicesProps) {
  const [typed, setTyped] = useState('');
  const field = useRef<HTMLDivElement>(null);
  const found = options.filter(({ Value }) => !typed.trim() || cutAround(typed, Value, 'word')[1]);
  const none = options.length ? `No ${thing} by that name.` : "The list hasn't loaded yet.";
  useAnnouncedResult(typed, found.length ? `${found.length} found` : none);

  /** Also scrolls to the top, so that results are shown from the first one. */
  function search(text: string): void {
    setTyped(text);
    field.current!.closest('dialog')!.scrollTo(0, 0);
  }

  return (
    <>
      <div ref={field} className={styles.search}>
        <SearchField label={`Find your ${thing}`} value={typed} onChange={search} autoFocus />
      </div>
      <LongList rows={found} rowHeight={52}>
        {(option) => (
          <li key={option.Code}>
            <button type="button" className={styles.option} onClick={() => onChoose(option.Code)} aria-current={isChosen(option) || undefined}>
              <span>
                <Matched text={option.Value} typed={typed} from="word" />
              </span>
              {isChosen(option) && <Check size={20} aria-hidden="true" />}
            </button>
          </li>
        )}
      </LongList>
      {!found.length && <p className={styles.none}>{none}</p>}
    </>
  );
}
