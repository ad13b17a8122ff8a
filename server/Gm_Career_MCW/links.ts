import { GetCareersLinks } from '../../app/Gm_Career_MCW/serverActions';
import { answer } from '../answer';
import { careersLinks } from '../careers';

answer(GetCareersLinks, careersLinks);
