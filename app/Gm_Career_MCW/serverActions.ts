import { serverAction } from '../runtime/calls/serverAction';
import { text } from '../runtime/records/record';

/** Where the careers page leads; the empty text for what this group does not have. */
export const GetCareersLinks = serverAction(
  'Gm_Career_MCW/UIFlow/Career',
  'GetCareersLinks',
  {},
  { CareersMailAddress: text, CampuslinkPageURL: text, CollegerouteSiteURL: text, BrennSiteURL: text },
);
