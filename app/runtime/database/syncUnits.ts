/** The names of what the phone copies from the server, each as a whole. One of them is misspelt for good. */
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
