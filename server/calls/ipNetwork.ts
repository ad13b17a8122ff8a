import { isIPv6 } from 'node:net';

/**
 * The network that stands for an address where tries are counted: whoever has one IPv6 address has
 * a whole /64 of them, and often many such networks. IPv4 addresses stand for themselves, in whatever form they come.
 */
export function networkOf(address: string, bits: 48 | 64 = 64): string {
  if (!isIPv6(address)) return address;
  // An address has many forms, of which a URL writes one.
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
