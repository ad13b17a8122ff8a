import { createContext } from 'react';

export interface Reading {
  /** All rows have been loaded. */
  isWhole: boolean;
  /** Reports that these rows are near the screen. Call the returned function when they no longer are. */
  look(rows: object[]): () => void;
}

export const nobodyLooks = () => () => {};

/** Connects `StatedList` with the `LongList` in it, which knows the rows that are being read. */
export const ReadingContext = createContext<Reading>({ isWhole: true, look: nobodyLooks });
