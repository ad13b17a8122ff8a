import { AtSign, Ban, Bell, Eye, Flag, KeyRound, Newspaper } from 'lucide-react';
import { EnableDisableNotification } from '../../Gm_Profile_MCS/device';
import { LocalOneSignal } from '../../Gm_Profile_MCS/localTables';
import { newsletter, subscribeToNewsletter } from '../../Gm_Profile_MCS/profile';
import { useList } from '../../runtime/questions/list';
import { useLocalRows } from '../../runtime/questions/queries';
import type { Tap } from '../../ui/buttons/useTap';
import { SwitchRow } from '../../ui/forms/SwitchRow';
import { Card } from '../../ui/frames/Card';
import { LinkRow } from '../../ui/lists/LinkRow';
import { StatedList } from '../../ui/lists/StatedList';

export interface PrivacyEvents {
  BlockEvent: Tap;
  ReportEvent: Tap;
  ChangePasswordEvent: Tap;
  /** Who may tag the member in posts. */
  TagEvent: Tap;
  /** Who sees the member's posts. */
  SeeEvent: Tap;
}

export function PrivacySettingList({ BlockEvent, ReportEvent, ChangePasswordEvent, TagEvent, SeeEvent }: PrivacyEvents) {
  const choice = useLocalRows(LocalOneSignal, { max: 1 })?.[0];
  const subscriptions = useList(newsletter);
  return (
    <>
      <Card isPadded={false}>
        <ul>
          <LinkRow isBare Icon={Ban} title="Blocked members" detail="You don't see each other" onClick={BlockEvent} />
          <LinkRow isBare Icon={Flag} title="Reported members" detail="Members you've told us about" onClick={ReportEvent} />
          <LinkRow isBare Icon={KeyRound} title="Password" detail="Choose a new one" onClick={ChangePasswordEvent} />
        </ul>
      </Card>
      <Card isPadded={false}>
        <ul>
          <SwitchRow Icon={Bell} title="Notifications" detail="On this phone" isOn={choice?.isEnable ?? true} onChange={EnableDisableNotification} />
        </ul>
      </Card>
      <Card isPadded={false}>
        <ul>
          <LinkRow isBare Icon={Eye} title="Who sees my posts" onClick={SeeEvent} />
          <LinkRow isBare Icon={AtSign} title="Who can tag me in posts" onClick={TagEvent} />
        </ul>
      </Card>
      <StatedList list={subscriptions} empty="" skeleton={null}>
        {([row]) => (
          <Card isPadded={false}>
            <ul>
              <SwitchRow
                Icon={Newspaper}
                title="Newsletter"
                detail="What's new at your schools, by e-mail"
                isOn={row!.IsSubscribed}
                onChange={(IsSubscribed) => subscribeToNewsletter(row!.UserID, IsSubscribed)}
              />
            </ul>
          </Card>
        )}
      </StatedList>
    </>
  );
}
