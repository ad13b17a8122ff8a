import { MentoringTabs, type MentoringTabsProps } from './MentoringTabs';
import { MyMentors } from './MyMentors';

/** The mentoring tabs for members who are too young to be mentors. */
export function MentorsBelow19(properties: MentoringTabsProps) {
  return (
    <MentoringTabs {...properties} own="My mentors">
      {(openAll) => <MyMentors {...properties} FindMentorEvent={openAll} />}
    </MentoringTabs>
  );
}
