import type { UserAwardItem } from '../../Gm_Profile_IS/profile';
import { AchievementTile } from '../../Gm_Profile_MCW/Profile/AchievementTile';
import type { Value } from '../../runtime/records/record';
import { Card } from '../../ui/frames/Card';
import { FewAtFirst, LifeSection } from '../../ui/profiles/LifeSection';

type Achievement = Value<typeof UserAwardItem>;

interface AchievementViewProps {
  AwardsResult: Achievement[];
  CertsResult: Achievement[];
}

export function AchievementView({ AwardsResult, CertsResult }: AchievementViewProps) {
  const lists = Object.entries({ Awards: AwardsResult, Certificates: CertsResult }).filter(([, rows]) => rows.length);
  if (!lists.length) return null;
  return (
    <Card isPadded={false}>
      {lists.map(([name, rows]) => (
        <LifeSection key={name} title={name}>
          <FewAtFirst name={name} more="View more" rows={rows}>
            {(achievement) => (
              <li key={achievement.Id}>
                <AchievementTile achievement={achievement} />
              </li>
            )}
          </FewAtFirst>
        </LifeSection>
      ))}
    </Card>
  );
}
