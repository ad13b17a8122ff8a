import { type ReactNode, useEffect } from 'react';
import { RegisterForNotification } from '../../Gm_Profile_MCS/device';
import { logError } from '../../runtime/log';
import { Stack } from '../../ui/frames/Stack';
import { HomeAccessibilty } from './HomeAccessibilty';
import { NewsAnno } from './NewsAnno';
import { ProfileCard } from './ProfileCard';

interface HomeMainBlockProps {
  /** The sections with groups and events. */
  HomeGroup: ReactNode;
  HomeEvent: ReactNode;
  ProfileAlert(): void;
  NewsLetterAlert(): void;
  ProfileNavi(): void;
  NetworkNavi(): void;
  UserBlockedOkLogout(): Promise<void>;
  NewsDetailsEvent(NewsID: number): void;
  ViewAllEvent(): void;
  ShowRegistrationAlertEVent(IsShow: boolean): void;
}

export function HomeMainBlock({
  HomeGroup,
  HomeEvent,
  ProfileAlert,
  NewsLetterAlert,
  ProfileNavi,
  NetworkNavi,
  UserBlockedOkLogout,
  NewsDetailsEvent,
  ViewAllEvent,
  ShowRegistrationAlertEVent,
}: HomeMainBlockProps) {
  useEffect(() => {
    RegisterForNotification().catch((error) => logError('RegisterForNotification', error));
  }, []);

  return (
    <Stack>
      <ProfileCard
        Event={ProfileAlert}
        NewsLetterEvent={NewsLetterAlert}
        ProfileNaviEvent={ProfileNavi}
        NetworkNaviEvent={NetworkNavi}
        UserBlockedOkLogout={UserBlockedOkLogout}
      />
      <HomeAccessibilty ShowRegistrationAlertEvent={ShowRegistrationAlertEVent} />
      <NewsAnno NewsDetailsEvent={NewsDetailsEvent} ViewAllEvent={ViewAllEvent} />
      {HomeGroup}
      {HomeEvent}
    </Stack>
  );
}
