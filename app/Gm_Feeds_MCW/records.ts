import { record, text } from '../runtime/records/record';

/** A network that a post may go to, with its size in words. Empty while none is chosen. */
export const Network = record('Network', { NetworkName: text, NetworkCount: text });

export const SelectGroup = record('SelectGroup', { Title: text, SubTitle: text });
