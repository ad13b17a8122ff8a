import { expect, test } from 'vitest';
import type { PostAct } from '../../app/Gm_Profile_IS/privacy';
import * as actions from '../../app/Gm_Profile_MCS/serverActions';
import type { ServerAction } from '../../app/runtime/calls/serverAction';
import { idsOf } from '../community/people';
import { lets } from '../community/postAudiences';
import { profileFor } from '../community/profile';
import { acceptRequest, askToConnect } from '../community/relations';
import { run, sql } from '../database';
import { addMember, address, callAs, Token } from '../testServer';

const Authorization = Token;
const Source = 'Mobile';

run`INSERT INTO School (ID, ShortName, Name) VALUES (1, 'LHA', 'Lakeside High Academy')`;
run`INSERT INTO Country (ID, Name, CallCode, Iso2) VALUES (1, 'Ghana', '+233', 'GH')`;

const id = addMember({ UserName: 'amara@example.org' });
const friend = addMember({ FName: 'Kofi' });
const stranger = addMember({ FName: 'Ines' });
askToConnect(friend, id);
acceptRequest(id, friend);
run`INSERT INTO Picture (ID, Key, Content) VALUES (7, 'portrait', '')`;
run`UPDATE Member SET PictureID = 7, AboutMe = 'I sail.', Title = 'Lawyer', StudentID = 'S-4711', SecEmail = 'osei@example.net' WHERE ID = ${id}`;
run`INSERT INTO Job (UserID, EmpName, JobTitle) VALUES (${id}, 'Mensah & Co', 'Lawyer')`;
run`INSERT INTO Address (UserID, Address1, CountryID) VALUES (${id}, '4 Ring Road', 1)`;
run`INSERT INTO Achievement (UserID, IsAward, Title) VALUES (${id}, 1, 'Debating cup')`;

const choices = {
  Profilepic: true,
  Aboutme: true,
  Currentcountry: true,
  Jobtitle: true,
  EmailID: true,
  Mobilenumber: true,
  Profileinfo: true,
  Acheivements: true,
  Address: true,
};

async function choose(Iswidernetwork: boolean, changed: Partial<typeof choices>): Promise<void> {
  callAs(id);
  const { Response } = await actions.UpdateSettings({ Authorization, Request: { Userid: id, Iswidernetwork, ...choices, ...changed } });
  expect(Response.Result.SuccessFlag).toBe('True');
}

test('by default, only connections can see the home address', () => {
  const seesAddress = (viewer: number) => JSON.stringify(profileFor(viewer, id)).includes('Ring Road');
  expect([friend, stranger, id].map(seesAddress)).toEqual([true, false, true]);
});

test('others never get what no setting covers: the date of birth and the number as a student', () => {
  const personal = (viewer: number) => JSON.stringify(profileFor(viewer, id)).match(/1998-05-14|S-4711/g);
  expect([personal(friend), personal(id)]).toEqual([null, ['S-4711', '1998-05-14']]);
});

test.each<[keyof typeof choices, string[]]>([
  ['Profilepic', ['/pictures/portrait']],
  ['Aboutme', ['I sail.']],
  ['Currentcountry', ['Ghana', 'Ring Road']],
  ['Jobtitle', ['Lawyer']],
  ['EmailID', ['amara@']],
  ['Mobilenumber', ['7700900123', '+233']],
  ['Profileinfo', ['Mensah']],
  ['Acheivements', ['Debating']],
  ['Address', ['Ring Road']],
])('%s can be hidden from one audience and shown to the other', async (choice, hidden) => {
  const visible = (viewer: number) => hidden.filter((text) => JSON.stringify(profileFor(viewer, id)).includes(text));
  await choose(false, {});
  await choose(true, { [choice]: false });
  expect([visible(friend), visible(stranger), visible(id)]).toEqual([hidden, [], hidden]);
  await choose(true, {});
  await choose(false, { [choice]: false });
  expect([visible(friend), visible(stranger), visible(id)]).toEqual([[], hidden, hidden]);
  const rows = (await actions.GetSettings({ UserID: String(id), Authorization })).Response.Result.Data.SettingsList;
  expect(rows.map((row) => [row.Iswidernetwork, row[choice]])).toEqual([
    [false, false],
    [true, true],
  ]);
});

test('others see only the e-mail address that the member has chosen for messages', () => {
  const addresses = (viewer: number) => JSON.stringify(profileFor(viewer, id)).match(/[\w.]+@[\w.]+/g);
  expect([addresses(friend), addresses(id)]).toEqual([['amara@example.org'], ['osei@example.net', 'amara@example.org']]);
  run`UPDATE Member SET IsComSecEmail = 1 WHERE ID = ${id}`;
  expect(addresses(friend)).toEqual(['osei@example.net']);
  run`UPDATE Member SET IsComSecEmail = 0 WHERE ID = ${id}`;
});

test("guests see only a member's name, job title and picture, and only if the wider network may see them", async () => {
  callAs(0);
  const read = async (action: ServerAction<any, any>, inputs: object) => {
    const body = JSON.stringify({ version: action.version(), inputs: { Authorization, ...inputs } });
    const headers = { 'Content-Type': 'application/json' };
    return (await fetch(`${address}/${action.endpoint}`, { method: 'POST', headers, body })).text();
  };
  const answers = async () => [await read(actions.Get_PeopleList, { Source }), await read(actions.GetSchoolDetails, { SchoolID: '1' })];
  const personal = ['Amara', 'Lawyer', '/pictures/portrait', '1998', '7700900123', 'example', 'S-4711', 'I sail.', 'Ghana'];
  const seen = async () => (await answers()).map((answer) => personal.filter((text) => answer.includes(text)));

  await choose(false, { Jobtitle: false });
  await choose(true, {});
  expect(await seen()).toEqual([personal.slice(0, 3), personal.slice(0, 3)]);
  await choose(true, { Jobtitle: false, Profilepic: false });
  expect(await seen()).toEqual([['Amara'], ['Amara']]);
});

test('only the networks that a member has chosen can see their posts or tag them', async () => {
  const classmate = addMember({ FName: 'Noor' });
  const outsider = addMember({ FName: 'Piet', SchoolID: 2 });
  const farFriend = addMember({ FName: 'Yuki', SchoolID: 2 });
  askToConnect(farFriend, id);
  acceptRequest(id, farFriend);
  const admitted = (act: PostAct) =>
    [id, friend, farFriend, classmate, outsider, 0].filter((somebody) => idsOf(sql`SELECT ID FROM Member WHERE ID = ${id} AND ${lets(somebody, act)}`).length);
  const choose = async (Act: PostAct, IsCloseNetwork: boolean, IsSchoolNetwork: boolean, IsWiderNetwork: boolean) => {
    callAs(id);
    await actions.UpdatePostAudience({ Authorization, Request: { Act, IsCloseNetwork, IsSchoolNetwork, IsWiderNetwork } });
  };

  expect(admitted('see')).toEqual([id, friend, farFriend, classmate, outsider, 0]);
  await choose('see', true, false, false);
  expect(admitted('see')).toEqual([id, friend, farFriend]);
  await choose('see', false, true, false);
  expect(admitted('see')).toEqual([id, friend, classmate]);
  await choose('see', false, false, true);
  expect(admitted('see')).toEqual([id, outsider, 0]);
  expect(admitted('tag')).toEqual([id, friend, farFriend, classmate, outsider, 0]);
  await choose('tag', false, false, false);
  expect(admitted('tag')).toEqual([id]);
  const { Audiences } = await actions.GetPostAudiences({ Authorization });
  expect(Audiences.map((audience) => Object.values(audience))).toEqual([
    ['see', false, false, true],
    ['tag', false, false, false],
  ]);
});
