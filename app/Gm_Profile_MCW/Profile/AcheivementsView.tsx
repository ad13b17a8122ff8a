import { Ellipsis, Plus } from 'lucide-react';
import { useState } from 'react';
import type { UserAwardItem } from '../../Gm_Profile_IS/profile';
import type { Value } from '../../runtime/records/record';
import { IconButton } from '../../ui/buttons/IconButton';
import { Card } from '../../ui/frames/Card';
import { FewAtFirst, LifeSection } from '../../ui/profiles/LifeSection';
import styles from './AcheivementsView.module.css';
import { AchievementOptions } from './AchievementOptions';
import { AchievementTile } from './AchievementTile';
import { NothingYet } from './NothingYet';

type Achievement = Value<typeof UserAwardItem>;

interface AcheivementsViewProps {
  AwardsResult: Achievement[];
  CertsResult: Achievement[];
  AddAcheivementsOnclick(): void;
  EditCertfsonClick(certificate: Achievement): void;
  /** An achievement has been deleted. */
  DeleteEvent(): void;
}

export function AcheivementsView({ AwardsResult, CertsResult, AddAcheivementsOnclick, EditCertfsonClick, DeleteEvent }: AcheivementsViewProps) {
  const [chosen, setChosen] = useState<{ achievement: Achievement; IsAward: boolean }>();
  const lists = [
    { name: 'Awards', rows: AwardsResult, IsAward: true },
    { name: 'Certificates', rows: CertsResult, IsAward: false },
  ].filter(({ rows }) => rows.length);

  return (
    <Card isPadded={false}>
      <LifeSection title="Achievements" aside={<IconButton Icon={Plus} label="Add an achievement" look="rose" onClick={AddAcheivementsOnclick} />}>
        {lists.length === 0 && <NothingYet />}
      </LifeSection>
      {lists.map(({ name, rows, IsAward }) => (
        <LifeSection key={name} title={name}>
          <FewAtFirst name={name} rows={rows}>
            {(achievement) => (
              <li key={achievement.Id} className={styles.achievement}>
                <AchievementTile
                  achievement={achievement}
                  action={<IconButton Icon={Ellipsis} label={`Options for ${achievement.Title}`} onClick={() => setChosen({ achievement, IsAward })} />}
                />
              </li>
            )}
          </FewAtFirst>
        </LifeSection>
      ))}
      {chosen && (
        <AchievementOptions
          {...chosen}
          EditEvent={chosen.IsAward ? undefined : () => EditCertfsonClick(chosen.achievement)}
          DeleteEvent={DeleteEvent}
          onClose={() => setChosen(undefined)}
        />
      )}
    </Card>
  );
}
