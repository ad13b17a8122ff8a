import { SettingsMainBlock } from '../../Gm_Profile_MCW/Settings/SettingsMainBlock';
import { Layout } from '../Common/Layout';
import { tracked } from '../FireBaseEventLog';
import { wayTo } from '../screens';

export const Settings = ({ ActiveTab }: { ActiveTab: number }) => (
  <Layout Title="Settings">
    <SettingsMainBlock
      Activetab={ActiveTab}
      ChangePasswordEvent={tracked('click_settingChangePwd_event', wayTo('ChangePassword'))}
      ReportEvent={tracked('click_settingReportList_event', wayTo('ReportList'))}
      BlockEvent={tracked('click_SettingBlockList_event', wayTo('BlockList'))}
      TagEvent={wayTo('SettingsAccessibility', { Act: 'tag' })}
      SeeEvent={wayTo('SettingsAccessibility', { Act: 'see' })}
    />
  </Layout>
);
