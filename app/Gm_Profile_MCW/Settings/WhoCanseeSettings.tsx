import type { PostAct } from '../../Gm_Profile_IS/privacy';
import { admit, postAudiences } from '../../Gm_Profile_MCS/privacy';
import { useList } from '../../runtime/questions/list';
import { SwitchRow } from '../../ui/forms/SwitchRow';
import { Card } from '../../ui/frames/Card';
import { Stack } from '../../ui/frames/Stack';
import { StatedList } from '../../ui/lists/StatedList';
import { ListToCome } from '../../ui/lists/ToCome';
import styles from './pages.module.css';

const networks = [
  { network: 'IsCloseNetwork', title: 'Close network', detail: "People you're connected to" },
  { network: 'IsSchoolNetwork', title: 'School network', detail: 'People from your school' },
  { network: 'IsWiderNetwork', title: 'Wider network', detail: 'Everyone else' },
] as const;

const introductions: Record<PostAct, string> = {
  see: 'Who can see your posts. Posts in a group are only for its members.',
  tag: 'Who can tag you in a post. When they do, only you get a notification.',
};

const allOf = (isOn: boolean) => ({ IsCloseNetwork: isOn, IsSchoolNetwork: isOn, IsWiderNetwork: isOn });

export function WhoCanseeSettings({ Act }: { Act: PostAct }) {
  const list = useList(postAudiences);
  return (
    <Stack>
      <p className={styles.introduction}>{introductions[Act]}</p>
      <StatedList list={list} empty="" skeleton={<ListToCome isBare />}>
        {(audiences) => {
          const audience = audiences.find((one) => one.Act === Act)!;
          return (
            <Card isPadded={false}>
              <ul>
                <SwitchRow
                  title="Everyone"
                  isOn={networks.every(({ network }) => audience[network])}
                  onChange={(isEverybody) => admit(audience, allOf(isEverybody))}
                />
                {networks.map(({ network, ...texts }) => (
                  <SwitchRow key={network} {...texts} isOn={audience[network]} onChange={(isAdmitted) => admit(audience, { [network]: isAdmitted })} />
                ))}
              </ul>
            </Card>
          );
        }}
      </StatedList>
    </Stack>
  );
}
