import { SlidersHorizontal } from 'lucide-react';
import { type MouseEvent, useRef, useState } from 'react';
import type { Filter } from '../Gm_Events_MCS/events';
import { ActionButton } from '../ui/buttons/ActionButton';
import { IconButton } from '../ui/buttons/IconButton';
import { Checkbox } from '../ui/forms/Checkbox';
import { useModal } from '../ui/sheets/useModal';
import styles from './FilterBlock.module.css';

export const filterOptions: Record<keyof Filter, string> = { IsSaved: 'Saved', IsUpcoming: 'Upcoming', IsPast: 'Past' };
export const filterNames = Object.keys(filterOptions) as (keyof Filter)[];

interface FilterBlockProps {
  filter: Filter;
  FilterOptionEvent(filter: Filter): void;
}

/** Three options in a small panel under their button. */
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
  const tapped = ({ target, currentTarget }: MouseEvent) => target === currentTarget && close();
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: the keyboard's way to close it is the Escape key, which cancels
    <dialog {...modal} className={styles.panel} style={{ top: `min(${top}px, 100dvh - 250px)` }} aria-label="Filter" onClick={tapped}>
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
