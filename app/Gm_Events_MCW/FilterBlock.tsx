import { SlidersHorizontal } from 'lucide-react';
import { useRef, useState } from 'react';
import type { Filter } from '../Gm_Events_MCS/events';
import { ActionButton } from '../ui/buttons/ActionButton';
import { IconButton } from '../ui/buttons/IconButton';
import { Checkbox } from '../ui/forms/Checkbox';
import { useModal, useTapBeside } from '../ui/sheets/useModal';
import styles from './FilterBlock.module.css';

export const filterOptions: Record<keyof Filter, string> = { IsSaved: 'Saved', IsUpcoming: 'Upcoming', IsPast: 'Past' };
export const filterNames = Object.keys(filterOptions) as (keyof Filter)[];

interface FilterBlockProps {
  filter: Filter;
  FilterOptionEvent(filter: Filter): void;
}

/** Three options in a small panel below the filter button. */
export function FilterBlock(properties: FilterBlockProps) {
  const button = useRef<HTMLDivElement>(null);
  const [top, setTop] = useState<number>();
  return (
    <div ref={button}>
      <IconButton Icon={SlidersHorizontal} look="rose" label="Filter" onClick={() => setTop(button.current!.getBoundingClientRect().bottom)} />
      {top !== undefined && <FilterPanel {...properties} top={top} close={() => setTop(undefined)} />}
    </div>
  );
}

function FilterPanel({ filter, FilterOptionEvent, top, close }: FilterBlockProps & { top: number; close(): void }) {
  const modal = useModal(close);
  const tapBeside = useTapBeside(close);
  return (
    <dialog {...modal} {...tapBeside} className={styles.panel} style={{ top: `min(${top}px, 100dvh - 250px)` }} aria-label="Filter">
      <div className={styles.options}>
        {filterNames.map((name) => (
          <Checkbox key={name} isChecked={filter[name]} onChange={(isChosen) => FilterOptionEvent({ ...filter, [name]: isChosen })}>
            {filterOptions[name]}
          </Checkbox>
        ))}
        <ActionButton look="plain" onClick={close}>
          Done
        </ActionButton>
      </div>
    </dialog>
  );
}
