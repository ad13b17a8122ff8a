import { UserHigherEduDetailItem, UserSchoolDetailItem } from '../Gm_Profile_IS/profile';
import { boolean, record } from '../runtime/records/record';

/** An entry of the education section: a school or, if `isHighSchool` is true, a university course. */
export const EducationDetails = record('EducationDetails', {
  isHighSchool: boolean,
  School: UserSchoolDetailItem,
  HigherEducation: UserHigherEduDetailItem,
});
