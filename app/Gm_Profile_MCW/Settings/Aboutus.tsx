import { LocalAboutUs } from '../../Gm_Profile_MCS/localTables';
import { useStoredList } from '../../runtime/questions/storedList';
import { Card } from '../../ui/frames/Card';
import { Stack } from '../../ui/frames/Stack';
import { StatedList } from '../../ui/lists/StatedList';
import { ListToCome } from '../../ui/lists/ToCome';
import { Picture } from '../../ui/pictures/Picture';
import styles from './pages.module.css';

export function Aboutus() {
  const GetLocalAboutUses = useStoredList(LocalAboutUs);
  return (
    <StatedList list={GetLocalAboutUses} empty="We haven't written anything here yet." skeleton={<ListToCome isBare />}>
      {(entries) => (
        <Stack>
          {entries.map(({ Id, Title, Content, Image }) => (
            <Card key={Id} isPadded={false}>
              <article>
                {Image && <Picture picture={Image} ratio="2 / 1" />}
                <div className={styles.entry}>
                  <h2>{Title}</h2>
                  <p>{Content}</p>
                </div>
              </article>
            </Card>
          ))}
        </Stack>
      )}
    </StatedList>
  );
}
