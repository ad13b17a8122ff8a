import { AtSign, Ban, Bell, Eye, Flag, KeyRound, Newspaper } from 'lucide-react';
import { EnableDisableNotification } from '../../Gm_Profile_MCS/device';
import { LocalOneSignal } from '../../Gm_Profile_MCS/localTables';
import { GetNewsletterChoice, NewsletterSubscribe } from '../../Gm_Profile_MCS/profile';
import { useLocalRows } from '../../runtime/questions/queries';
import { useSavedChoices } from '../../runtime/questions/savedChoices';
import { Card } from '../../ui/Card';
import { LinkRow } from '../../ui/LinkRow';
import { StatedList } from '../../ui/StatedList';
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
  const newsletter = useSavedChoices({ name: 'newsletter', key: 'UserID', ask: GetNewsletterChoice, save: NewsletterSubscribe });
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
      <StatedList list={newsletter.list} empty="" skeleton={null}>
        {([row]) => (
          <Card isPadded={false}>
            <ul>
              <SwitchRow
                Icon={Newspaper}
                title="Newsletter"
                detail="What's new at your schools, by e-mail"
                isOn={row!.IsSubscribed}
                onChange={(IsSubscribed) => newsletter.choose(row!, { IsSubscribed })}
              />
            </ul>
          </Card>
        )}
      </StatedList>
    </>
  );
}
