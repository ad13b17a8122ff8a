import { expect, test } from 'vitest';
import { GetSettings, RegisterNotification, RegisterUserDevice } from '../../app/Gm_Profile_MCS/serverActions';
import { all, one, run } from '../database';
import { addMember, callAs, Token } from '../testServer';

const register = (Userid: number, Uuid: string) => {
  const phone = { Platform: 'android', Version: '16', Uuid, Model: 'P', Manufacturer: 'M', IsVirtual: false, SerialNo: '' };
  return RegisterUserDevice.send({ Authorization: Token, Request: { ...phone, Userid } }, { deed: crypto.randomUUID() });
};

test("a phone belongs to the last member who registered it, and no longer gets the previous member's notifications", async () => {
  const amara = addMember();
  const device = () => one`SELECT MemberID, IsPushed FROM Device`;
  callAs(amara);
  await register(amara, 'phone of Amara');
  await RegisterNotification({ UserName: '', UserID: amara, Authorization: Token });
  await register(amara, 'phone of Amara');
  expect(device()).toEqual({ MemberID: amara, IsPushed: 1 });
  callAs(0);
  await register(0, 'phone of Amara');
  expect(device()).toEqual({ MemberID: 0, IsPushed: 0 });
});

test('a phone is forgotten after a year, unless a member is still using it, and can be registered again', async () => {
  const ben = addMember();
  const phones = () => all`SELECT Uuid, IsPushed FROM Device WHERE MemberID = ${ben} ORDER BY Uuid`;
  for (const name of ['in a drawer', 'in use']) {
    callAs(ben);
    await register(ben, name);
    await RegisterNotification({ UserName: '', UserID: ben, Authorization: Token });
  }
  run`UPDATE Device SET UpdatedOn = datetime('now', '-13 months')`;
  run`UPDATE Session SET UsedOn = date('now', '-1 day')`;
  // Reading counts as use, too.
  await GetSettings({ UserID: String(ben), Authorization: Token });
  callAs(0);
  await register(0, 'of a guest');
  expect(phones()).toEqual([{ Uuid: 'in use', IsPushed: 1 }]);

  callAs(ben);
  await register(ben, 'in a drawer');
  await RegisterNotification({ UserName: '', UserID: ben, Authorization: Token });
  expect(phones()).toEqual([
    { Uuid: 'in a drawer', IsPushed: 1 },
    { Uuid: 'in use', IsPushed: 1 },
  ]);
});
