/** The units that the phone copies from the server. One name is misspelt, and stays so because others use it. */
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
