import { type KeyboardEvent, type ReactNode, useId } from 'react';
import { Count } from './Count';
import styles from './Segments.module.css';
import { useTabScroll } from './useTabScroll';

export interface Segment<Name extends string> {
  name: Name;
  label: string;
  /** Shown beside the label, such as the number of unanswered requests. */
  count?: number;
}

interface SegmentsProps<Name extends string> {
  /** What the tabs are for, for screen readers. */
  label: string;
  segments: Segment<Name>[];
  chosen: Name;
  onChoose(name: Name): void;
  /** The content of the selected tab. */
  children: ReactNode;
}

const steps: Record<string, (present: number, last: number) => number> = {
  ArrowRight: (present, last) => (present === last ? 0 : present + 1),
  ArrowLeft: (present, last) => (present === 0 ? last : present - 1),
  Home: () => 0,
  End: (_, last) => last,
};

/** Tabs with the content of the selected one below. */
export function Segments<Name extends string>({ label, segments, chosen, onChoose, children }: SegmentsProps<Name>) {
  const id = useId();
  const present = segments.findIndex(({ name }) => name === chosen);
  const bar = useTabScroll(present);

  function keyPressed(event: KeyboardEvent): void {
    const next = steps[event.key]?.(present, segments.length - 1);
    if (next === undefined) return;
    event.preventDefault();
    onChoose(segments[next]!.name);
    (bar.current!.children[next] as HTMLElement).focus();
  }

  return (
    <div className={styles.segments}>
      <div ref={bar} className={styles.bar} role="tablist" aria-label={label} onKeyDown={keyPressed}>
        {segments.map(({ name, label, count }) => (
          <button
            key={name}
            type="button"
            role="tab"
            className={styles.tab}
            id={`${id}-${name}`}
            aria-selected={name === chosen}
            aria-controls={id}
            tabIndex={name === chosen ? 0 : -1}
            onClick={() => onChoose(name)}
          >
            <span>
              {label} <Count of={count ?? 0} />
            </span>
          </button>
        ))}
      </div>
      <div id={id} className={styles.panel} role="tabpanel" aria-labelledby={`${id}-${chosen}`}>
        {children}
      </div>
    </div>
  );
}
