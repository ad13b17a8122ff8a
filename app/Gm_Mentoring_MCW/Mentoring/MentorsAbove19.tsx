import { MentoringTabs, type MentoringTabsProps } from './MentoringTabs';
import { MyMentees } from './MyMentees';

/** For mentors. */
export function MentorsAbove19(properties: MentoringTabsProps) {
  return (
    <MentoringTabs {...properties} own="My mentees">
      <MyMentees {...properties} />
    </MentoringTabs>
  );
}
