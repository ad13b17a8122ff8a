import { resolve } from 'node:path';

const { env } = process;
const port = Number(env.PORT ?? 4000);

/** What differs between installations. The README lists the names. */
export const settings = {
  port,
  /** Where members reach this server from outside. */
  address: env.ADDRESS ?? `http://localhost:${port}`,
  /** A proxy in front of the server tells who is calling; without one, anybody could claim to be one. */
  isBehindProxy: env.PROXY === 'on',
  /** The address of this machine at which the server answers; empty for all of them. Past the proxy, anybody could claim to be one. */
  listensAt: env.LISTEN ?? (env.PROXY === 'on' ? '127.0.0.1' : ''),
  database: env.DATABASE || resolve('data/gradum.db'),
  /** Where the built app lies. */
  app: resolve(env.APP ?? 'dist'),
  /** Where the installation's own legal pages lie. */
  pages: resolve(env.PAGES ?? 'data/pages'),
  /** The oldest build of the app that may go on, such as "1.4.0". An older one asks for its update. */
  oldestBuild: env.OLDEST_BUILD ?? '',
  hasDemoContent: env.DEMO !== 'off',

  /** Such as "smtps://name:password@mail.example.org". Without it, mail becomes files in the folder. */
  mailServer: env.MAIL_SERVER ?? '',
  mailFolder: resolve(env.MAIL_FOLDER ?? 'data/mail'),
  mailSender: env.MAIL_SENDER ?? 'Gradum <no-reply@gradum.example>',

  /** Where the app's maps come from, with {z}, {x} and {y} in it. Empty for an app without maps. */
  mapTiles: env.MAP_TILES ?? 'https://tile.openstreetmap.org/{z}/{x}/{y}.png',

  // Empty where the app is in no store, or has no account at the service.
  androidAppId: env.ANDROID_APP_ID ?? '',
  iosAppId: env.IOS_APP_ID ?? '',
  pushAppId: env.PUSH_APP_ID ?? '',
  pushServer: env.PUSH_SERVER ?? 'https://api.onesignal.com',
  pushKey: env.PUSH_KEY ?? '',
};
