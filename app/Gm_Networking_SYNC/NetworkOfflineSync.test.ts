/*
 * Syncs three networking units between a test server and the phone's tables and compares the
 * stored rows with the relations made beforehand. Members are inserted directly, but requests are
 * sent and accepted through the app's own calls, each under the account signed in at that moment.
 * The tests share one database and run in order: the second relies on the two connections that the
 * first one made for Mira.
 */
import { expect, test } from 'vitest';
import { run } from '../../server/database';
import { addMember } from '../../server/testServer';
import { LocalCloseNetwork, LocalRecentConnection, LocalSyncNetworkCount } from '../Gm_Networking_MCS/localTables';
import { AcceptFriendRequest, AddCloseNetwork, GetMyfriendRequestList } from '../Gm_Networking_MCS/members';
import { LogoutLocal } from '../Gm_Profile_MCS/account';
import { OfflineDataSync } from '../Gradum/sync';
import { PasswordHash, signInAs } from '../Gradum/testPhone';
import { onTableChanged } from '../runtime/database/localDatabase';

run`INSERT INTO School (ID, ShortName, Name) VALUES (7, 'HV', 'Harbour View')`;
const [mira, ben, carla] = ['Mira', 'Ben', 'Carla'].map((FName) => addMember({ UserName: FName, FName, PasswordHash, SchoolID: 7 })) as [
  number,
  number,
  number,
];

test('new connections are stored on the phone, newest first, and deleted when the member signs out', async () => {
  for (const asking of ['Ben', 'Carla']) {
    await signInAs(asking);
    await AddCloseNetwork(mira);
  }
  await signInAs('Mira');
  const asked = await GetMyfriendRequestList();
  expect(asked.map(({ FName }) => FName).sort()).toEqual(['Ben', 'Carla']);
  for (const { UserID } of asked) await AcceptFriendRequest(UserID);
  // Both requests are accepted within moments of each other, so Ben's relation is moved into the
  // past. Without this, the order of Carla before Ben would not be certain.
  run`UPDATE Relation SET ChangedOn = '2026-01-01 00:00:00' WHERE OtherID = ${ben}`;

  for (const unit of ['NetworkCount', 'RecentConnection', 'CloseNetwork'] as const) await OfflineDataSync(unit);
  const connections = [
    { UserID: carla, Fname: 'Carla', SchoolName: 'Harbour View' },
    { UserID: ben, Fname: 'Ben' },
  ];
  // `toMatchObject` compares only the fields listed, but the number and order of rows must match.
  expect(await LocalCloseNetwork.read()).toMatchObject(connections);
  expect(await LocalRecentConnection.read()).toMatchObject(connections);
  expect(await LocalSyncNetworkCount.read()).toMatchObject([{ CloseNetworkCount: 2, SchoolNetworkCount: 2, WiderNetworkCount: 2 }]);

  await LogoutLocal();
  for (const table of [LocalCloseNetwork, LocalRecentConnection, LocalSyncNetworkCount]) expect(await table.read()).toEqual([]);
});

test('rows are written again only if they differ from those on the phone', async () => {
  await signInAs('Mira');
  await OfflineDataSync('RecentConnection');
  const changed: string[] = [];
  // Listening starts after the first sync, whose writes are expected and must not be counted.
  const stop = onTableChanged((table) => changed.push(table));
  await OfflineDataSync('RecentConnection');
  expect(changed).toEqual([]);
  stop();

  const connections = await LocalRecentConnection.read();
  expect(connections).toHaveLength(2);
  // With the rows gone, an unchanged answer from the server must still be written.
  await LocalRecentConnection.DeleteAll();
  await OfflineDataSync('RecentConnection');
  expect(await LocalRecentConnection.read()).toEqual(connections);
});
