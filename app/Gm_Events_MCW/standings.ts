import type { Standing } from '../Gm_Events_MCS/eventTimes';

/** What stands in the place of the button where a member cannot register, or has done so. */
export const standings: Record<Exclude<Standing, 'open'>, string> = {
  cancelled: 'Cancelled',
  over: 'This event is over',
  registered: "You're registered",
  full: 'Fully booked',
  closed: 'Registration closed',
};
