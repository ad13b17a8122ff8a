import type { Standing } from '../Gm_Events_MCS/eventTimes';

/** Shown instead of the button if the member can't register, or already has. */
export const standings: Record<Exclude<Standing, 'open'>, string> = {
  cancelled: 'Cancelled',
  over: 'This event is over',
  registered: "You're registered",
  full: 'Fully booked',
  closed: 'Registration closed',
};
