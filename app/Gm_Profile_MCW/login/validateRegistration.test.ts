import { expect, test } from 'vitest';
import { dateText } from '../../runtime/texts/format';
import { type Registration, validateRegistration } from './validateRegistration';

const complete: Registration = {
  FName: 'Zoë',
  LName: "O'Neill-Ng",
  Email: ' zoe+school@mail.example ',
  SchoolID: 2,
  BatchID: 984,
  DOB: '1998-05-14 00:00:00',
  CountryID: 7,
  MobNo: '(07700) 900-123',
};

test('a complete registration has no fault', () => {
  expect(validateRegistration(complete)).toEqual({});
});

test.each<[keyof Registration, string | number]>([
  ['FName', '  '],
  ['LName', 'pills.example'],
  ['Email', ''],
  ['Email', 'zoe@mail'],
  ['SchoolID', 0],
  ['DOB', ''],
  ['DOB', '0198-05-14 00:00:00'],
  ['DOB', `${dateText(new Date())} 00:00:00`],
  ['MobNo', '077'],
  ['MobNo', '+44 7700 900123'],
])('only %s is reported if it is "%s"', (field, value) => {
  expect(Object.keys(validateRegistration({ ...complete, [field]: value }))).toEqual([field]);
});
