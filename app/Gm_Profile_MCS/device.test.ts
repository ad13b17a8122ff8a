import { expect, test, vi } from 'vitest';
import { all } from '../../server/database';
import { addMember } from '../../server/testServer';
import { PasswordHash, signInAs } from '../Gradum/testPhone';
import { OnItsWay } from '../runtime/calls/onItsWay';
import { LogoutLocal } from './account';
import { EnableDisableNotification, RegisterForNotification, RegisterUserDevice } from './device';
import { LocalOneSignal } from './localTables';

vi.mock('../platform/device', () => ({
  deviceInformation: () => ({ Platform: 'android', Version: '16', Uuid: 'phone-1', Model: '', Manufacturer: '', IsVirtual: false, SerialNo: '' }),
}));
vi.mock('../platform/push', () => ({
  pushAvailability: () => ({ IsSuccess: true, ErrorMessage: '' }),
  subscribeToPush: async () => ({ IsSuccess: true, ErrorMessage: '' }),
  leavePush: async () => ({ IsSuccess: true, ErrorMessage: '' }),
  registerForPush: async () => ({ IsSuccess: false, ErrorMessage: 'The service is busy' }),
}));

const phone = () => all<object>`SELECT MemberID, IsPushed FROM Device`;

test("a phone gets the signed-in member's notifications, unless they are switched off", async () => {
  const id = addMember({ UserName: 'mira@example.org', PasswordHash });
  await RegisterUserDevice(0);
  await signInAs('mira@example.org');

  await EnableDisableNotification(false);
  await RegisterForNotification();
  expect(phone()).toEqual([{ MemberID: 0, IsPushed: 0 }]);

  await EnableDisableNotification(true);
  expect(phone()).toEqual([{ MemberID: id, IsPushed: 1 }]);
  const noNetwork = new TypeError('No network');
  vi.spyOn(globalThis, 'fetch').mockRejectedValueOnce(noNetwork).mockRejectedValueOnce(noNetwork);
  // A lost request is repeated later, before the next decision is sent.
  await expect(EnableDisableNotification(false)).rejects.toBeInstanceOf(OnItsWay);
  expect(phone()).toEqual([{ MemberID: id, IsPushed: 1 }]);
  await EnableDisableNotification(true);
  expect(phone()).toEqual([{ MemberID: id, IsPushed: 1 }]);
  expect(await LocalOneSignal.read()).toEqual([{ Id: 1, UserID: id, isEnable: true }]);

  await LogoutLocal();
  await vi.waitFor(() => expect(phone()).toEqual([{ MemberID: 0, IsPushed: 0 }]));
});
