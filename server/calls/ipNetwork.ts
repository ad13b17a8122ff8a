import { isIPv6 } from 'node:net';

/**
 * The network under which attempts from an address are counted. With IPv6, one customer gets at least a whole /64, and often several
 * of them. An IPv4 address counts on its own, even if it is written as an IPv6 address.
 */
export function networkOf(address: string, bits: 48 | 64 = 64): string {
  if (!isIPv6(address)) return address;
  // An address can be written in many ways. `URL` normalises it.
  const [start = '', end] = new URL(`http://[${address.replace(/%.*/, '')}]`).hostname.slice(1, -1).split('::');
  const [first, last] = [start, end ?? ''].map((part) => part.split(':').filter(Boolean));
  const groups = [...first!, ...Array(8 - first!.length - last!.length).fill('0'), ...last!].map((group) => Number.parseInt(group, 16));
  const isIPv4 = groups.slice(0, 6).join() === [0, 0, 0, 0, 0, 0xffff].join();
  if (isIPv4)
    return groups
      .slice(6)
      .flatMap((group) => [group >> 8, group & 0xff])
      .join('.');
  return `${groups
    .slice(0, bits / 16)
    .map((group) => group.toString(16))
    .join(':')}::/${bits}`;
}
