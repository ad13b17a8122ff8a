import { serverAction } from '../runtime/calls/serverAction';
import { text } from '../runtime/records/record';

/** The links on the careers page; an empty text for each one that this group doesn't have. */
export const GetCareersLinks = serverAction(
  'Gm_Career_MCW/UIFlow/Career',
  'GetCareersLinks',
  {},
  { CareersMailAddress: text, CampuslinkPageURL: text, CollegerouteSiteURL: text, BrennSiteURL: text },
);
