interface Years {
  StartYear: string;
  EndYear: string;
}

/** What lasts until today comes before everything that has ended. */
const lastYears = ({ StartYear, EndYear }: Years) => `${/^\d/.test(EndYear) ? EndYear : 'today'} ${StartYear}`;

/** The entries of a section of the profile; the phone's tables keep no order of their own. */
export function newestFirst<Row extends Years>(rows: Row[]): Row[];
export function newestFirst<Row>(rows: Row[], yearOf: (row: Row) => string): Row[];
export function newestFirst<Row>(rows: Row[], yearOf = lastYears as (row: Row) => string): Row[] {
  return rows.toSorted((a, b) => (yearOf(a) < yearOf(b) ? 1 : -1));
}
