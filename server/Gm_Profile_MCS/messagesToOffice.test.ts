import { expect, test, vi } from 'vitest';
import { AppFeedback } from '../../app/Gm_Profile_CS/records';
import { CreateHelpAndSupport, CreateOrUpdateAppFeedback, GetUploadURL, MultipartUpload } from '../../app/Gm_Profile_MCS/serverActions';
import { all, one } from '../database';
import { addMember, address, callAs } from '../testServer';

const HelpAndSupport = { Id: 0, FirstName: 'Amara', Email: 'amara@example.org', PhoneCode: '+44', Phone: '7700900123', Message: 'Help!' };

test('feedback is always stored in a new row', async () => {
  const member = addMember();
  callAs(member);
  const send = (Feedback: string, Id: number) =>
    CreateOrUpdateAppFeedback({ Source: { AppFeedback: { ...AppFeedback.make(), Id, UserID: member, Feedback } } });
  const { Id } = await send('Good', 0);
  await send('Bad', Id);
  expect(all`SELECT UserID, Feedback FROM AppFeedback`).toEqual([
    { UserID: member, Feedback: 'Good' },
    { UserID: member, Feedback: 'Bad' },
  ]);
});

test('requests for help are limited in number', async () => {
  callAs(addMember());
  const send = (Message: string) => CreateHelpAndSupport({ Source: { HelpAndSupport: { ...HelpAndSupport, Message } } });
  await Promise.all(Array.from({ length: 20 }, (_, index) => send(`Help ${index}`)));
  await expect(send('Help!')).rejects.toMatchObject({ failure: 'too many' });
  expect(one`SELECT count(*) AS Rows FROM HelpRequest`).toEqual({ Rows: 20 });
});

test('an upload address accepts one file, which browsers can download but not run', async () => {
  callAs(addMember());
  const { UploadURL } = await GetUploadURL();
  const form = new FormData();
  form.set('file', new File(['<script>alert(1)</script>'], 'Lebenslauf für Gradum.html', { type: 'text/html' }));
  const send = (request: RequestInit) => fetch(address + UploadURL, { method: 'POST', ...request });
  const upload = () => send({ body: form });
  expect((await send({ body: 'no form', headers: { 'Content-Type': 'multipart/form-data' } })).status).toBe(400);
  const path = (await (await upload()).json()).address;
  const stored = await fetch(address + path);
  expect(await stored.text()).toBe('<script>alert(1)</script>');
  expect(stored.headers.get('Content-Type')).toBe('application/octet-stream');
  expect(stored.headers.get('Content-Disposition')).toMatch(/^attachment; filename\*=UTF-8''Lebenslauf%20f%C3%BCr%20Gradum.html$/);
  expect(stored.headers.get('Cache-Control')).toBe('no-store');
  expect((await upload()).status).toBe(403);
  vi.setSystemTime(Date.now() + 2 * 24 * 60 * 60 * 1000);
  expect((await fetch(address + path)).status).toBe(403);
  vi.useRealTimers();

  const File64 = btoa('a letter');
  await MultipartUpload({ UploadURL: (await GetUploadURL()).UploadURL, FileName: 'letter.txt', File: File64 });
  expect(one`SELECT CAST(Content AS TEXT) AS Text FROM StoredFile WHERE Name = 'letter.txt'`).toEqual({ Text: 'a letter' });
  for (const UploadURL of ['http://169.254.169.254/latest', '/uploads/guessed', '']) {
    await expect(MultipartUpload({ UploadURL, FileName: 'letter.txt', File: File64 })).rejects.toMatchObject({ failure: 'refused' });
  }
});
