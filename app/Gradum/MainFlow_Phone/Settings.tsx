import { useEffect } from 'react';
import { SettingsMainBlock } from '../../Gm_Profile_MCW/Settings/SettingsMainBlock';
import { reportScreen } from '../../platform/analytics';
import { Layout } from '../Common/Layout';
import { FireBaseEventLog } from '../FireBaseEventLog';
import { openScreen, returnTo } from '../screens';

const back = () => returnTo('Home');

const opening = (EventName: string, name: 'ChangePassword' | 'ReportList' | 'BlockList') => () => FireBaseEventLog(EventName).then(() => openScreen(name));

export function Settings({ ActiveTab }: { ActiveTab: number }) {
  useEffect(() => void reportScreen('SettingScreen'), []);
  return (
    <Layout BackEvent={back} Title="Settings">
      <SettingsMainBlock
        Activetab={ActiveTab}
        ChangePasswordEvent={opening('click_settingChangePwd_event', 'ChangePassword')}
        ReportEvent={opening('click_settingReportList_event', 'ReportList')}
        BlockEvent={opening('click_SettingBlockList_event', 'BlockList')}
        TagEvent={() => openScreen('SettingsAccessibility', { Act: 'tag' })}
        SeeEvent={() => openScreen('SettingsAccessibility', { Act: 'see' })}
      />
    </Layout>
  );
}
