import { GetCareersLinks } from '../../app/Gm_Career_MCW/serverActions';
import { answer } from '../calls/answer';
import { careersLinks } from '../community/careers';

answer(GetCareersLinks, careersLinks);
