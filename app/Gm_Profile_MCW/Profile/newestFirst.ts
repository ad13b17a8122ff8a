interface Years {
  StartYear: string;
  EndYear: string;
}

/** The text to sort by. Entries without an end year come first, because "today" sorts above any year. */
const lastYears = ({ StartYear, EndYear }: Years) => `${/^\d/.test(EndYear) ? EndYear : 'today'} ${StartYear}`;

/** Sorts the entries of a profile section, newest first, because the phone's tables don't. */
export function newestFirst<Row extends Years>(rows: Row[]): Row[];
export function newestFirst<Row>(rows: Row[], yearOf: (row: Row) => string): Row[];
export function newestFirst<Row>(rows: Row[], yearOf = lastYears as (row: Row) => string): Row[] {
  return rows.toSorted((a, b) => (yearOf(a) < yearOf(b) ? 1 : -1));
}
