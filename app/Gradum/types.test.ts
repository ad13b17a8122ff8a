import { expect, test } from 'vitest';
import { types as Gm_Events_MCS } from '../Gm_Events_MCS/types';
import { types as Gm_Events_MCW } from '../Gm_Events_MCW/types';
import { types as Gm_Feeds_MCS } from '../Gm_Feeds_MCS/types';
import { types as Gm_Mentoring_MCS } from '../Gm_Mentoring_MCS/types';
import { types as Gm_Mentoring_MCW } from '../Gm_Mentoring_MCW/types';
import { types as Gm_Networking_MCS } from '../Gm_Networking_MCS/types';
import { types as Gm_Networking_MCW } from '../Gm_Networking_MCW/types';
import { types as Gm_Profile_MCS } from '../Gm_Profile_MCS/types';
import { types as Gm_Profile_MCW } from '../Gm_Profile_MCW/types';
import { types as Gradum } from './types';

test('modules that number the structures of several back ends differently hold the same ones', () => {
  const blockedMembers = Gm_Profile_MCS.Result9Record;
  expect(blockedMembers.make()).toEqual(Gm_Profile_MCW.Result7Record.make());
  expect(blockedMembers.write(blockedMembers.make())).toEqual({
    Result9: { successFlag: '', errorMsg: '', data: { ReportedUserList: [] }, ischangePwd: false },
  });
  expect(Gm_Profile_MCS.Result6Record.make().Result3.Data.NewsArticle).toEqual([]);
  expect(Gradum.Result2Record.make()).toEqual(Gm_Profile_MCS.ResultRecord.make());
  expect(Gradum.ResultRecord.make().Result.Unreadcount).toBe(0);
  expect(Gradum.Target2Record.write({ Target: { Target: 'SYSTEM' } })).toEqual({ Target2: { Target: 'SYSTEM' } });
});

test.each(
  Object.entries({
    Gm_Events_MCS,
    Gm_Events_MCW,
    Gm_Feeds_MCS,
    Gm_Mentoring_MCS,
    Gm_Mentoring_MCW,
    Gm_Networking_MCS,
    Gm_Networking_MCW,
    Gm_Profile_MCS,
    Gm_Profile_MCW,
    Gradum,
  }),
)('%s gives each part of a reply one number', (_, types) => {
  const parts = Object.entries(types).filter(([name]) => /^(Datum|Result)\d*List$/.test(name));
  expect(new Set(parts.map(([, { signature }]) => signature)).size).toBe(parts.length);
});
