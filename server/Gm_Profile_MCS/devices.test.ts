import { expect, test } from 'vitest';
import { RegisterNotification, RegisterUserDevice } from '../../app/Gm_Profile_MCS/serverActions';
import { one } from '../database';
import { addMember, callAs, Token } from '../testServer';

test("a phone belongs to the last member who registered it, and no longer gets the previous member's notifications", async () => {
  const amara = addMember();
  const register = (Userid: number) => {
    const phone = { Platform: 'android', Version: '16', Uuid: 'phone of Amara', Model: 'P', Manufacturer: 'M', IsVirtual: false, SerialNo: '' };
    return RegisterUserDevice({ Authorization: Token, Request: { ...phone, Userid } });
  };
  const device = () => one`SELECT MemberID, IsPushed FROM Device`;
  callAs(amara);
  await register(amara);
  await RegisterNotification({ UserName: '', UserID: amara, Authorization: Token });
  await register(amara);
  expect(device()).toEqual({ MemberID: amara, IsPushed: 1 });
  callAs(0);
  await register(0);
  expect(device()).toEqual({ MemberID: 0, IsPushed: 0 });
});
