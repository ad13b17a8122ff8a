import { UserHigherEduDetailItem, UserSchoolDetailItem } from '../Gm_Profile_IS/profile';
import { boolean, record } from '../runtime/records/record';

/** One entry of the education section: a school, or a course after it. */
export const EducationDetails = record('EducationDetails', {
  isHighSchool: boolean,
  School: UserSchoolDetailItem,
  HigherEducation: UserHigherEduDetailItem,
});
