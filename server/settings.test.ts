import { execFile } from 'node:child_process';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { afterAll, afterEach, expect, test, vi } from 'vitest';

const folder = mkdtempSync(join(tmpdir(), 'gradum-settings-'));
afterAll(() => rmSync(folder, { recursive: true }));
afterEach(() => vi.unstubAllEnvs());

async function settingsWith(name: string, value: string) {
  vi.stubEnv(name, value);
  vi.resetModules();
  await import('./signIn/socialProviders');
  return (await import('./settings')).settings;
}

test.each([
  ['DEMO', 'false'],
  ['DEMO', 'off # no demo members'],
  ['PROXY', 'yes'],
  ['PORT', '70000'],
  ['ADDRESS', 'gradum.example'],
  ['ADDRESS', 'https://example.org/gradum'],
  ['TZ', 'Europe/Dubln'],
  ['OLDEST_BUILD', 'v1.4'],
  ['MAIL_SERVER', 'mail.example'],
  ['MAIL_SERVER', 'smtp://office:pa'],
  ['MAIL_SERVER', 'smtp://office:pa@ss/word@mail.example'],
  ['MAIL_SENDER', 'Gradum'],
  ['MAP_TILES', 'https://tiles.example/'],
  ['GOOGLE_KEYS', 'accounts.google.com'],
  ['GOOGLE_PICTURES', '('],
])('%s=%s stops the start with a message that names the setting', async (name, value) => {
  await expect(settingsWith(name, value)).rejects.toThrow(new RegExp(`^${name} must be `));
});

test.each([
  ['ADDRESS', 'https://gradum.example/', { address: 'https://gradum.example' }],
  ['MAIL_SERVER', 'smtps://office%40example.org:pa%23ss@mail.example:465', { mailServer: expect.stringContaining('pa%23ss') }],
  ['MAP_TILES', '', { mapTiles: '' }],
  ['DEMO', '', { hasDemoContent: true }],
])('%s=%s is accepted', async (name, value, understood) => {
  expect(await settingsWith(name, value)).toMatchObject(understood);
});

test.each([
  ['UTF-8 with a byte-order mark', Buffer.from('\ufeffDEMO=off # no demo members\r\n'), 'false\n'],
  ['lower case', Buffer.from('demo=off\n'), /^\.env says "demo", but/],
  ['which a line has no "="', Buffer.from('PORT=4000\nDEMO off'), /^\.env says "DEMO off", but/],
  ['which the value before is empty but for a space', Buffer.from('MAP_TILES= \nDEMO=off'), 'false\n'],
  ['which a value has several lines', Buffer.from('PUSH_KEY=\t"one\ntwo\nthree"\t# a key\r\n\r\nexport DEMO=off'), 'false\n'],
  ['which a quotation mark is missing', Buffer.from('PUSH_KEY="one\nDEMO=off\nIOS_APP_ID="1"'), /whole value of PUSH_KEY/],
  ['which the last quotation mark is missing', Buffer.from('DEMO="off'), /whole value of DEMO/],
  ['UTF-16', Buffer.from('\ufeffDEMO=off\r\n', 'utf16le'), /^\.env isn't a plain text file in UTF-8/],
])('a settings file in %s is read or refused, never ignored', async (_, content, said) => {
  writeFileSync(join(folder, '.env'), content);
  const script = `await import('${import.meta.resolve('./settingsFile.ts')}'); console.log((await import('${import.meta.resolve('./settings.ts')}')).settings.hasDemoContent)`;
  const { DEMO: _none, ...env } = process.env;
  const node = promisify(execFile)(process.execPath, ['--import', import.meta.resolve('tsx'), '--input-type=module', '-e', script], { cwd: folder, env });
  const { stdout, stderr } = await node.catch((error) => error);
  expect(stdout + stderr).toEqual(typeof said === 'string' ? said : expect.stringMatching(said));
});
