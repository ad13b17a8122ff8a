import { resolve } from 'node:path';
import { Mistake } from './mistakes';

const { env } = process;

/** What the environment says under this name, or the usual value where it says nothing. `read` gives nothing for what cannot be right, and that ends the start. */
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
  setting(name, usual, 'a whole address, such as https://www.example.org', (value) => (/^https?:$/.test(new URL(value).protocol) ? value : undefined));

function mailServerIn(value: string): string | undefined {
  const { protocol, host, pathname } = new URL(value);
  return /^smtps?:$/.test(protocol) && host && pathname.length < 2 ? value : undefined;
}

/** Nothing where `TZ` names none. */
const ownTimeZone = () => Intl.DateTimeFormat().resolvedOptions().timeZone;

const port = setting('PORT', 4000, 'a number such as 4000', (value) => (/^\d+$/.test(value) && Number(value) < 65_536 ? Number(value) : undefined));
const isBehindProxy = isOn('PROXY', false);

/** What differs between installations. The README lists the names. */
export const settings = {
  port,
  /** Where members reach this server from outside, without a slash at the end. */
  address: setting('ADDRESS', `http://localhost:${port}`, 'an address without a path, such as https://gradum.example', (value) => {
    const { protocol, origin, pathname } = new URL(value);
    return /^https?:$/.test(protocol) && pathname === '/' ? origin : undefined;
  }),
  /** A proxy in front of the server tells who is calling; without one, anybody could claim to be one. */
  isBehindProxy,
  /** The address of this machine at which the server answers; empty for all of them. Past the proxy, anybody could claim to be one. */
  listensAt: env.LISTEN || (isBehindProxy ? '127.0.0.1' : ''),
  database: env.DATABASE || resolve('data/gradum.db'),
  /** Where the built app lies. */
  app: resolve(env.APP || 'dist'),
  /** Where the installation's own legal pages lie. */
  pages: resolve(env.PAGES || 'data/pages'),
  /** The oldest build of the app that may go on, such as "1.4.0". An older one asks for its update. */
  oldestBuild: setting('OLDEST_BUILD', '', 'a version such as 1.4.0', matching(/^\d+(\.\d+)*$/)),
  hasDemoContent: isOn('DEMO', true),
  /** In which the operator plans events. */
  timeZone: setting('TZ', ownTimeZone(), 'a time zone such as Europe/Dublin', ownTimeZone),

  /** Such as "smtps://name:password@mail.example.org". Without it, mail becomes files in the folder. */
  mailServer: setting(
    'MAIL_SERVER',
    '',
    'like smtps://name:password@mail.example. In the name and the password, write % as %25, # as %23, / as %2F, ? as %3F and @ as %40',
    mailServerIn,
  ),
  mailFolder: resolve(env.MAIL_FOLDER || 'data/mail'),
  mailSender: setting('MAIL_SENDER', 'Gradum <no-reply@gradum.example>', 'like Gradum <office@gradum.example>', matching(/[^\s<]@[^\s>]/)),

  /** Where the app's maps come from, with {z}, {x} and {y} in it. Empty for an app without maps. */
  mapTiles:
    env.MAP_TILES === ''
      ? ''
      : setting(
          'MAP_TILES',
          'https://tile.openstreetmap.org/{z}/{x}/{y}.png',
          'like https://tiles.example/{z}/{x}/{y}.png',
          matching(/^https?:\/\/(?=.*\{z\})(?=.*\{x\}).*\{y\}/),
        ),

  // Empty where the app is in no store, or has no account at the service.
  androidAppId: env.ANDROID_APP_ID ?? '',
  iosAppId: env.IOS_APP_ID ?? '',
  pushAppId: env.PUSH_APP_ID ?? '',
  pushServer: webAddress('PUSH_SERVER', 'https://api.onesignal.com'),
  pushKey: env.PUSH_KEY ?? '',
};
