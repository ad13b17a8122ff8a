import { myMentees } from '../../Gm_Mentoring_MCS/mentoring';
import { useList } from '../../runtime/questions/list';
import { countIn, filtered } from '../../runtime/questions/listState';
import { MentoringTabs, type MentoringTabsProps } from './MentoringTabs';
import { MyMentees } from './MyMentees';

/** The mentoring tabs for mentors. */
export function MentorsAbove19(properties: MentoringTabsProps) {
  const waiting = countIn(filtered(useList(myMentees), ({ State }) => State === 'asked'));
  return (
    <MentoringTabs {...properties} own="My mentees" waiting={waiting}>
      {() => <MyMentees {...properties} />}
    </MentoringTabs>
  );
}
