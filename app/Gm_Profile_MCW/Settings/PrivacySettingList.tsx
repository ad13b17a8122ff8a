import { AtSign, Ban, Bell, Eye, Flag, KeyRound } from 'lucide-react';
import { EnableDisableNotification } from '../../Gm_Profile_MCS/device';
import { LocalOneSignal } from '../../Gm_Profile_MCS/localTables';
import { useLocalRows } from '../../runtime/questions/queries';
import { Card } from '../../ui/Card';
import { LinkRow } from '../../ui/LinkRow';
import { SwitchRow } from '../../ui/SwitchRow';
import type { Tap } from '../../ui/useTap';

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
  return (
    <>
      <Card isPadded={false}>
        <ul>
          <LinkRow Icon={Ban} title="Blocked members" detail="You do not see each other" onClick={BlockEvent} />
          <LinkRow Icon={Flag} title="Reported members" detail="Whom you have told us about" onClick={ReportEvent} />
          <LinkRow Icon={KeyRound} title="Password" detail="Choose a new one" onClick={ChangePasswordEvent} />
        </ul>
      </Card>
      <Card isPadded={false}>
        <ul>
          <SwitchRow Icon={Bell} title="Notifications" detail="On this phone" isOn={choice?.isEnable ?? true} onChange={EnableDisableNotification} />
        </ul>
      </Card>
      <Card isPadded={false}>
        <ul>
          <LinkRow Icon={Eye} title="Who sees my posts" onClick={SeeEvent} />
          <LinkRow Icon={AtSign} title="Who can tag me in posts" onClick={TagEvent} />
        </ul>
      </Card>
    </>
  );
}
