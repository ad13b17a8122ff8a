import { expect, test } from 'vitest';
import { held } from './held';
import { ofCaller, withKnown } from './known';
import { as, boolean, dateTime, fromJsonText, integer, list, long, lowerFirst, mandatory, record, text, toJsonText, withDefault } from './record';

const Item = record('Item', { ID: long, Note: text });
const Order = record(
  'Order',
  { OrderNo: mandatory(long), issued: as('.issued', text), IsShown: withDefault(boolean, true), Items: list(Item), At: dateTime },
  lowerFirst,
);

test('a record is written with its JSON names, and reads back unchanged', () => {
  const order = { OrderNo: 7, issued: 'today', IsShown: false, Items: [{ ID: 1, Note: 'a "b" <c>' }], At: '2024-02-29 23:59:59' };
  expect(JSON.parse(toJsonText(Order, order))).toEqual({
    orderNo: 7,
    '.issued': 'today',
    isShown: false,
    items: [{ ID: 1, Note: 'a "b" <c>' }],
    at: '2024-02-29 23:59:59',
  });
  expect(fromJsonText(Order, toJsonText(Order, order))).toEqual(order);
});

test('missing fields get their defaults, and unknown ones are ignored', () => {
  expect(Order.read({ orderNo: 7, issued: 'no', items: null, unknown: 1 }, 'order')).toEqual({ OrderNo: 7, issued: '', IsShown: true, Items: [], At: '' });
});

test('a request that was stored by an older version of the app may lack a whole record', () => {
  const Inputs = record('Inputs', { Request: record('Request', { MemberID: ofCaller(long), Note: text }) });
  expect(withKnown(Inputs, {}, { caller: 7, member: 7, client: '', 'access token': '' })).toEqual({ Request: { MemberID: 7 } });
});

test('fields that a record does not declare are not written', () => {
  const row = { ID: 1, Note: '', PasswordHash: 'secret' };
  expect(Item.write(row)).toEqual({ ID: 1, Note: '' });
});

test.each([
  [{}, 'order.orderNo must be given'],
  [{ orderNo: '7' }, 'order.orderNo must be a whole number'],
  [{ orderNo: 7.5 }, 'order.orderNo must be a whole number'],
  [{ orderNo: 7, items: {} }, 'order.items must be a list'],
  [{ orderNo: 7, items: [{ Note: 5 }] }, 'order.items[0].Note must be a text'],
  [{ orderNo: 7, items: [{ Note: 'a\0b' }] }, 'order.items[0].Note must be a text'],
  ...['5 March', '2026-99-99 00:00:00', '2026-02-29 00:00:00', '2100-02-29 00:00:00', '2026-04-31 00:00:00', '2026-04-30 24:00:00'].map(
    (at): [object, string] => [{ orderNo: 7, at }, 'order.at must be a date and time'],
  ),
  [[], 'order must be a record'],
])('%j is refused: %s', (json, message) => {
  expect(() => Order.read(json, 'order')).toThrow(message);
});

test('an integer has at most 32 bits, a long integer may have more', () => {
  expect(long.read(2 ** 40, 'id')).toBe(2 ** 40);
  expect(() => integer.read(2 ** 40, 'id')).toThrow('whole number');
});

test('a module gets types for its records and their parts, with a number if a name is already taken', () => {
  const types = held([Order, record('Item', { Code: text })]);
  expect(types.ItemRecord?.make()).toEqual({ Item: { ID: 0, Note: '' } });
  expect(types.Item2Record?.write({ Item: { Code: 'a' } })).toEqual({ Item2: { Code: 'a' } });
  expect(types.Item2RecordList?.read([{ Item2: { Code: 'a' } }], 'list')).toEqual([{ Item: { Code: 'a' } }]);
  expect(types.OrderList?.make()).toEqual([]);
});
