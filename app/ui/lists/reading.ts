import { createContext } from 'react';

export interface Reading {
  /** All rows have been loaded. */
  isWhole: boolean;
  /** Reports that these rows are near the screen. Call the returned function when they no longer are. */
  look(rows: object[]): () => void;
}

export const nobodyLooks = () => () => {};

/** Lets the rows of a list tell the list what is being read. */
export const ReadingContext = createContext<Reading>({ isWhole: true, look: nobodyLooks });
