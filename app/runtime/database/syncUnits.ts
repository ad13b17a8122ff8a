/** The data that the phone copies from the server, in units that are refreshed as a whole. `NotificatitonCount` is really spelt like that. */
export type SyncUnit =
  | 'AboutUS'
  | 'CloseNetwork'
  | 'ContactUS'
  | 'FAQ'
  | 'HomeEvent'
  | 'HomeGroup'
  | 'Masters'
  | 'NetworkCount'
  | 'News'
  | 'NotificatitonCount'
  | 'PreLogin'
  | 'Profile'
  | 'RecentConnection';
