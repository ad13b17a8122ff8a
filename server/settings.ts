import { resolve } from 'node:path';

/** What differs between installations. The README lists the names. */
export const settings = {
  port: Number(process.env.PORT ?? 4000),
  database: process.env.DATABASE ?? resolve('data/gradum.db'),
  /** Where the built app lies. */
  app: resolve(process.env.APP ?? 'dist'),
};
