import { createContext } from 'react';

export interface Reading {
  /** There are no more rows than these. */
  isWhole: boolean;
  /** Tells that the rows are near the screen. Gives the way to tell that they no longer are. */
  look(rows: object[]): () => void;
}

export const nobodyLooks = () => () => {};

/** What the rows of a list have to do with the list that they are from. */
export const ReadingContext = createContext<Reading>({ isWhole: true, look: nobodyLooks });
