import { type ReactNode, useEffect } from 'react';
import { RegisterForNotification } from '../../Gm_Profile_MCS/device';
import { logError } from '../../runtime/log';
import { Stack } from '../../ui/Stack';
import { HomeAccessibilty } from './HomeAccessibilty';
import { NewsAnno } from './NewsAnno';
import { ProfileCard } from './ProfileCard';

interface HomeMainBlockProps {
  /** The strips of groups and of events. */
  HomeGroup?: ReactNode;
  HomeEvent?: ReactNode;
  ProfileAlert(): void;
  NewsLetterAlert(): void;
  ProfileNavi?(): void;
  /** Without it the size of the network is a figure and no way. */
  NetworkNavi?(): void;
  UserBlockedOkLogout(): Promise<void>;
  NewsDetailsEvent(NewsID: number): void;
  ViewAllEvent(): void;
  /** Without it there are no shortcuts to offer. */
  ShowRegistrationAlertEVent?(IsShow: boolean): void;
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
      {ShowRegistrationAlertEVent && <HomeAccessibilty ShowRegistrationAlertEvent={ShowRegistrationAlertEVent} />}
      <NewsAnno NewsDetailsEvent={NewsDetailsEvent} ViewAllEvent={ViewAllEvent} />
      {HomeGroup}
      {HomeEvent}
    </Stack>
  );
}
