import { useVisitState } from '../../runtime/screens/visitState';
import { Segments } from '../../ui/frames/Segments';
import { MyNetwork } from './MyNetwork';
import { type PrivacyEvents, PrivacySettingList } from './PrivacySettingList';
import { WiderNetwork } from './WiderNetwork';

interface SettingsMainBlockProps extends PrivacyEvents {
  /** The tab that is open at first: 0 for the member's own network, 1 for privacy, 2 for the wider network. */
  Activetab: number;
}

const tabs = ['own', 'privacy', 'wider'] as const;

export function SettingsMainBlock({ Activetab, ...events }: SettingsMainBlockProps) {
  const [tab, setTab] = useVisitState('settings tab', tabs[Activetab] ?? 'own');
  return (
    <Segments
      label="Settings"
      segments={[
        { name: 'own', label: 'My network' },
        { name: 'privacy', label: 'Privacy' },
        { name: 'wider', label: 'Wider network' },
      ]}
      chosen={tab}
      onChoose={setTab}
    >
      {tab === 'own' && <MyNetwork />}
      {tab === 'privacy' && <PrivacySettingList {...events} />}
      {tab === 'wider' && <WiderNetwork />}
    </Segments>
  );
}
