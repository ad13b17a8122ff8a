import { resolve } from 'node:path';
import { Mistake } from './mistakes';

const { env } = process;

/** Reads a setting from the environment. If `read` returns `undefined`, the value isn't valid, and the server doesn't start. */
export function setting<T>(name: string, usual: T, form: string, read: (value: string) => T | undefined): T {
  const value = env[name]?.trim();
  if (!value) return usual;
  try {
    const said = read(value);
    if (said !== undefined) return said;
  } catch {}
  throw new Mistake(`${name} must be ${form}.`);
}

const isOn = (name: string, usual: boolean) => setting(name, usual, 'on or off, and nothing else', (value) => ({ on: true, off: false })[value]);

const matching = (pattern: RegExp) => (value: string) => (pattern.test(value) ? value : undefined);

/** The address of a page or a service. */
export const webAddress = (name: string, usual: string) =>
  setting(name, usual, 'a full web address, such as https://www.example.org', (value) => (/^https?:$/.test(new URL(value).protocol) ? value : undefined));

function mailServerIn(value: string): string | undefined {
  const { protocol, host, pathname } = new URL(value);
  return /^smtps?:$/.test(protocol) && host && pathname.length < 2 ? value : undefined;
}

/** `undefined` if `TZ` isn't a valid time zone. */
const ownTimeZone = () => Intl.DateTimeFormat().resolvedOptions().timeZone;

const port = setting('PORT', 4000, 'a number such as 4000', (value) => (/^\d+$/.test(value) && Number(value) < 65_536 ? Number(value) : undefined));
const isBehindProxy = isOn('PROXY', false);

/** The settings of an installation, as listed in the README. */
export const settings = {
  port,
  /** Where members reach this server from outside, without a slash at the end. */
  address: setting('ADDRESS', `http://localhost:${port}`, 'an address without a path, such as https://gradum.example', (value) => {
    const { protocol, origin, pathname } = new URL(value);
    return /^https?:$/.test(protocol) && pathname === '/' ? origin : undefined;
  }),
  /** Whether there is a proxy in front of the server, whose X-Forwarded-For header can be trusted. Without a proxy, anybody could fake that header. */
  isBehindProxy,
  /** The local address that the server listens on; empty for all. With a proxy, only the proxy may reach it, because others could fake X-Forwarded-For. */
  listensAt: env.LISTEN || (isBehindProxy ? '127.0.0.1' : ''),
  database: env.DATABASE || resolve('data/gradum.db'),
  /** The folder of the built app. */
  app: resolve(env.APP || 'dist'),
  /** The folder of the installation's own legal pages. */
  pages: resolve(env.PAGES || 'data/pages'),
  /** The oldest supported version of the app, such as "1.4.0". Older ones ask for an update. */
  oldestBuild: setting('OLDEST_BUILD', '', 'a version such as 1.4.0', matching(/^\d+(\.\d+)*$/)),
  hasDemoContent: isOn('DEMO', true),
  /** The time zone in which the operator enters events. */
  timeZone: setting('TZ', ownTimeZone(), 'a time zone such as Europe/Dublin', ownTimeZone),

  /** Such as "smtps://name:password@mail.example.org". Without it, mail is written to a folder. */
  mailServer: setting(
    'MAIL_SERVER',
    '',
    'like smtps://name:password@mail.example. In the name and the password, write % as %25, # as %23, / as %2F, ? as %3F and @ as %40',
    mailServerIn,
  ),
  mailFolder: resolve(env.MAIL_FOLDER || 'data/mail'),
  mailSender: setting('MAIL_SENDER', 'Gradum <no-reply@gradum.example>', 'like Gradum <office@gradum.example>', matching(/[^\s<]@[^\s>]/)),

  /** The address of the map tiles, with {z}, {x} and {y} as placeholders; empty for no maps. */
  mapTiles:
    env.MAP_TILES === ''
      ? ''
      : setting(
          'MAP_TILES',
          'https://tile.openstreetmap.org/{z}/{x}/{y}.png',
          'like https://tiles.example/{z}/{x}/{y}.png',
          matching(/^https?:\/\/(?=.*\{z\})(?=.*\{x\}).*\{y\}/),
        ),

  // Empty if the app isn't in that store, or there is no account with that service.
  androidAppId: env.ANDROID_APP_ID ?? '',
  iosAppId: env.IOS_APP_ID ?? '',
  pushAppId: env.PUSH_APP_ID ?? '',
  pushServer: webAddress('PUSH_SERVER', 'https://api.onesignal.com'),
  pushKey: env.PUSH_KEY ?? '',
};
