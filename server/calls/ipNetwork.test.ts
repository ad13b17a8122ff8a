import { expect, test } from 'vitest';
import { networkOf } from './ipNetwork';

test.each([
  ['192.0.2.7', '192.0.2.7'],
  ['::ffff:192.0.2.7', '192.0.2.7'],
  ['::FFFF:c000:0207', '192.0.2.7'],
  ['2001:db8:0:7:aaaa:bbbb:cccc:dddd', '2001:db8:0:7::/64'],
  ['2001:0DB8::7:0:0:0:1', '2001:db8:0:7::/64'],
  ['2001:db8::7', '2001:db8:0:0::/64'],
  ['fe80::1%eth0', 'fe80:0:0:0::/64'],
  ['::1', '0:0:0:0::/64'],
  ['', ''],
])('attempts from %s are counted under %s', (address, network) => expect(networkOf(address)).toBe(network));

test('a shorter prefix covers all the IPv6 networks of one customer', () => expect(networkOf('2001:db8:0:7::1', 48)).toBe('2001:db8:0::/48'));
