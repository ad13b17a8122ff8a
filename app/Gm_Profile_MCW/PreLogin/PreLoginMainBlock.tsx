import { useEffect } from 'react';
import { RegisterUserDevice } from '../../Gm_Profile_MCS/device';
import { LocalImgBanner, LocalSchools } from '../../Gm_Profile_MCS/localTables';
import { not } from '../../runtime/database/localTable';
import { log } from '../../runtime/log';
import { useStoredList } from '../../runtime/questions/storedList';
import { ActionButton } from '../../ui/buttons/ActionButton';
import { Explore } from './Explore';
import { FindPeople } from './FindPeople';
import { FindSchool } from './FindSchool';
import { PreLoginBanner } from './PreLoginBanner';
import styles from './PreLoginMainBlock.module.css';

interface PreLoginMainBlockProps {
  SchoolOnclick(SchoolID: number, SchoolName: string): void;
  PeopleConnectClick(): void;
  CareerEvent(): void;
  MentorEvent(): void;
  ExploreEvent2(): void;
  /** Opens the onboarding slides again. */
  TestOnBoard(): void | Promise<void>;
}

export function PreLoginMainBlock({ SchoolOnclick, PeopleConnectClick, CareerEvent, MentorEvent, ExploreEvent2, TestOnBoard }: PreLoginMainBlockProps) {
  const banners = useStoredList(LocalImgBanner);
  const schools = useStoredList(LocalSchools, { where: { SchoolName: not('Select') }, orderBy: 'Index' });

  const isRead = banners.is !== 'loading';
  useEffect(() => {
    if (isRead) void registerGuestDevice();
  }, [isRead]);

  return (
    <div className={styles.sections}>
      <PreLoginBanner banners={banners} />
      <FindSchool schoollist={schools} SchoolClickEvent={SchoolOnclick} />
      <FindPeople PeopleConnectEvent={PeopleConnectClick} />
      <Explore CareerEvent={CareerEvent} MentorEvent={MentorEvent} Event={ExploreEvent2} />
      <ActionButton look="plain" onClick={TestOnBoard}>
        See what Gradum is about
      </ActionButton>
    </div>
  );
}

async function registerGuestDevice(): Promise<void> {
  const outcome = await RegisterUserDevice(0).then(
    () => 'True:::',
    (error) => `False:::${error.message}`,
  );
  log('RegisterDevice', outcome);
}
