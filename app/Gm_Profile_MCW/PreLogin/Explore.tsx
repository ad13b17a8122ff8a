import { BriefcaseBusiness, GraduationCap, PartyPopper } from 'lucide-react';
import { SectionHeader } from '../../ui/frames/SectionHeader';
import { Strip } from '../../ui/frames/Strip';
import styles from './Explore.module.css';

interface ExploreProps {
  CareerEvent(): void;
  MentorEvent(): void;
  /** The tile for groups and events. */
  Event(): void;
}

/** Shows guests what members can do. */
export function Explore({ CareerEvent, MentorEvent, Event }: ExploreProps) {
  const tiles = [
    { title: 'Careers', text: 'Jobs and advice from people who know your school.', Icon: BriefcaseBusiness, open: CareerEvent },
    { title: 'Mentoring', text: 'Learn from those ahead of you, or help those behind you.', Icon: GraduationCap, open: MentorEvent },
    { title: 'Groups and events', text: 'Meet your class again, online and in person.', Icon: PartyPopper, open: Event },
  ];
  return (
    <section>
      <SectionHeader title="What members can do" />
      <Strip name="members can">
        {tiles.map(({ title, text, Icon, open }) => (
          <li key={title} className={styles.item}>
            <button type="button" className={styles.tile} onClick={open}>
              <span className={styles.icon}>
                <Icon aria-hidden="true" />
              </span>
              <span className={styles.title}>{title}</span>
              <span className={styles.text}>{text}</span>
            </button>
          </li>
        ))}
      </Strip>
    </section>
  );
}
