import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, test } from 'vitest';
import { changeContact, contact } from './contact';
import { settings } from './settings';
import { address } from './testServer';

settings.pages = mkdtempSync(join(tmpdir(), 'gradum-pages-'));
afterAll(() => rmSync(settings.pages, { recursive: true }));

test("the legal pages show the office's address, and an installation can have its own", async () => {
  const page = async (name: string) => (await fetch(`${address}/Gradum_Web/${name}.aspx`)).text();
  changeContact({ ...contact(), AddressLine1: 'Alder & Sons', Email: 'office@alder.example' });
  writeFileSync(join(settings.pages, 'TermsCondition.html'), '<h1>Our own terms, for $5</h1>');
  expect(await page('TermsCondition')).toMatch(/<h1>Our own terms, for \$5<\/h1>.*Alder &amp; Sons<br>office@alder.example/s);
  expect(await page('PrivacyPolicy')).toMatch(/What we keep.*Alder &amp; Sons/s);
});
