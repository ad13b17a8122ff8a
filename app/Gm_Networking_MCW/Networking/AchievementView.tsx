import type { UserAwardItem } from '../../Gm_Profile_IS/profile';
import { openLink } from '../../platform/browser';
import type { Value } from '../../runtime/record';
import { serverAddress } from '../../runtime/serverCall';
import { AwardTile } from '../../ui/AwardTile';
import { Card } from '../../ui/Card';
import { FewAtFirst, LifeSection } from '../../ui/LifeSection';
import { shown } from './shown';

type Achievement = Value<typeof UserAwardItem>;

interface AchievementViewProps {
  AwardsResult: Achievement[];
  CertsResult: Achievement[];
}

const openDocument = (address: string) => void openLink(new URL(serverAddress(address), location.href).href);

export function AchievementView({ AwardsResult, CertsResult }: AchievementViewProps) {
  const lists = Object.entries({ Awards: AwardsResult, Certificates: CertsResult }).filter(([, rows]) => rows.length);
  if (!lists.length) return null;
  return (
    <Card isPadded={false}>
      {lists.map(([name, rows]) => (
        <LifeSection key={name} title={name}>
          <FewAtFirst name={name} more="View more" rows={rows}>
            {({ Id, Title, Issue_by, RecivedDate, Column1 }) => (
              <li key={Id}>
                <AwardTile title={Title} detail={shown(Issue_by, RecivedDate.slice(0, 4))} onClick={Column1 ? () => openDocument(Column1) : undefined} />
              </li>
            )}
          </FewAtFirst>
        </LifeSection>
      ))}
    </Card>
  );
}
