/*
 * Writes each invented member to the database together with the rows that hang on them: school,
 * studies, jobs and, for everybody but Mira, employment status and sometimes an address,
 * achievements and privacy settings. A member's id is their position in the array plus one, and
 * other code relies on this when it reads members[id - 1]. Every member has a random generator of
 * their own that is handed from step to step, so the order of the steps decides what each of them
 * draws. Choices, places and years are stored as ids from the lookup lists.
 */
import { run } from '../database';
import { storePicture } from '../files/pictures';
import { awards, certificates } from './content/achievements';
import { streets } from './content/names';
import { schools } from './content/schools';
import { daysAgo } from './dates';
import { choiceId, cityId, countryId, universityId, yearId } from './lookupLists';
import { type Member, miraId } from './members';
import { presentYear } from './people';
import { drawPortrait } from './portrait';
import { type Random, randomFrom } from './random';

export function fillMembers(members: Member[], PasswordHash: string): void {
  for (const [place, member] of members.entries()) {
    const id = place + 1;
    const random = randomFrom(id);
    // Higher ids joined later: with 100 members, the first joined 460 days ago and the last 64
    // days ago. The default dates of connections in fillNetwork use nearly the same formula, so
    // that nobody is connected before joining. Change both together.
    addMember(id, member, { PasswordHash, joined: daysAgo(60 + (members.length - place) * 4) }, random);
    addSchool(id, member, random);
    addStudies(id, member);
    addJobs(id, member);
    if (id === miraId) continue;
    // Mira's profile lacks these, so that the home screen has something to suggest.
    addEmploymentStatus(id, member);
    if (random.chance(0.5)) addAddress(id, member, random);
    if (random.chance(0.25)) addAchievements(id, member, random);
    if (random.chance(0.15)) addPrivacy(id, random);
  }
}

function addMember(id: number, member: Member, { PasswordHash, joined }: { PasswordHash: string; joined: string }, random: Random): void {
  const { firstName, lastName, look, userName, schoolId, year, country, city, title, about } = member;
  // School ids are also positions counted from 1.
  const { shortName, country: schoolCountry } = schools[schoolId - 1]!;
  const isWoman = look === 'woman' || look === 'headscarf';
  // Mira's gender stays 0, which matches no choice because the ids of choices start at 1.
  const gender = id === miraId ? 0 : choiceId('Gender', isWoman ? 'Female' : 'Male');
  // Months stay below 10 and days start at 10, so both have two digits without padding.
  const birthday = id === miraId ? '05-14' : `0${random.whole(1, 9)}-${random.whole(10, 29)}`;
  const hasPicture = id === miraId || random.chance(0.93);
  const picture = hasPicture ? storePicture(drawPortrait(look, random)) : 0;
  // The ID is given explicitly so that it matches the position in the array. A member of the class
  // of 2016 gets a birth year of 1998. The phone number belongs to the country of the school,
  // whereas CountryID and CityID say where the member lives now.
  run`
    INSERT INTO Member (ID, UserName, PasswordHash, MustChangePassword, IsSubscribed, FName, LName, StudentID, DOB, GenderID, MobCountryID, MobNo,
      CountryID, CityID, SchoolID, BatchID, ClassID, Title, AboutMe, PictureID, CreatedOn, UpdatedOn)
    VALUES (${id}, ${userName}, ${PasswordHash}, 0, ${id === miraId || random.chance(0.5)}, ${firstName}, ${lastName},
      ${`${shortName}${year}-${String(id).padStart(3, '0')}`}, ${`${year - 18}-${birthday} 00:00:00`}, ${gender},
      ${countryId(schoolCountry)}, ${mobileNumber(schoolCountry, id)}, ${countryId(country)}, ${cityId(country, city)}, ${schoolId}, ${yearId(year)},
      ${choiceId('Class', 'Grade 12')}, ${title}, ${about}, ${picture}, ${joined}, ${joined})`;
}

/** Numbers that each country reserves for fiction, so nobody's phone rings. */
function mobileNumber(country: string, id: number): string {
  // The asterisks stand for the digits that mobileNumber fills in. A school in a country without
  // an entry here would make the next line throw.
  const ranges: Record<string, string> = { GB: '7700900***', IE: '2091*****', AU: '25550****', CA: '41655501**', US: '61955501**' };
  // The id is cut to as many digits as there are asterisks, then padded: in the GB range, id 7
  // becomes 007, and so does id 1007.
  return ranges[country]!.replace(/\*+/, (digits) => String(id % 10 ** digits.length).padStart(digits.length, '0'));
}

function addSchool(id: number, { schoolId, year }: Member, random: Random): void {
  run`
    INSERT INTO SchoolEntry (UserID, SchoolID, BatchID, ClassID, Section)
    VALUES (${id}, ${schoolId}, ${yearId(year)}, ${choiceId('Class', 'Grade 12')}, ${random.pick(['A', 'B', 'C'])})`;
}

/**
 * An end year of 0 means "still going on" and must stay 0, because yearId(0) would give 3000.
 */
const endId = (year: number) => (year ? yearId(year) : 0);

function addStudies(id: number, { studies }: Member): void {
  for (const { university, qualification, subject, from, until } of studies) {
    run`
      INSERT INTO HigherEducation (UserID, UnivID, QlifyiID, StrtYrID, EndYrID, Specialization)
      VALUES (${id}, ${universityId(university)}, ${choiceId('Qualification', qualification)}, ${yearId(from)}, ${endId(until)}, ${subject})`;
  }
}

/**
 * The status here describes the single job, so even a retired member's old jobs count as
 * "Employed" or "Self-employed". The member's present status is stored by addEmploymentStatus.
 */
function addJobs(id: number, { jobs }: Member): void {
  for (const { title, employer, sector, type, from, until } of jobs) {
    run`
      INSERT INTO Job (UserID, EmpStatusID, EmpTypeID, EmpSectorID, StrtYrID, EndYrID, EmpName, JobTitle)
      VALUES (${id}, ${choiceId('EmpStatus', type === 'Freelance' ? 'Self-employed' : 'Employed')}, ${choiceId('EmpType', type)},
        ${choiceId('EmpSector', sector)}, ${yearId(from)}, ${endId(until)}, ${employer}, ${title})`;
  }
}

function addEmploymentStatus(id: number, { status, jobs }: Member): void {
  // Jobs are sorted newest first, so the last one is the earliest.
  const first = jobs.at(-1);
  // Counts from the start of the earliest job to the end of the newest, or to the present year if
  // that is still going on. Jobs from 2010 to 2014 and from 2014 to 2019 give 9; no jobs give 0.
  run`
    INSERT INTO EmploymentStatus (UserID, EmpStatusID, TotalYears)
    VALUES (${id}, ${choiceId('EmpStatus', status)}, ${first ? (jobs[0]!.until || presentYear) - first.from : 0})`;
}

function addAddress(id: number, { country, city }: Member, random: Random): void {
  // Our street names are English, so only people in English-speaking countries get an address.
  if (!['GB', 'IE', 'AU', 'NZ', 'CA', 'US'].includes(country)) return;
  run`
    INSERT INTO Address (UserID, Address1, Address2, CountryID, CityID)
    VALUES (${id}, ${`${random.whole(1, 180)} ${random.pick(streets)}`}, ${random.chance(0.3) ? `Flat ${random.whole(1, 20)}` : ''},
      ${countryId(country)}, ${cityId(country, city)})`;
}

function addAchievements(id: number, { year }: Member, random: Random): void {
  // One award, one certificate or both, each with the same chance.
  for (const isAward of random.pick([[true], [false], [true, false]])) {
    const [title, giver] = isAward ? random.pick(awards) : random.pick(certificates);
    // Nothing is received before the member left school or before 2012: the class of 2005 starts
    // at 2012, the class of 2018 at 2018.
    const received = `${random.whole(Math.max(year, 2012), presentYear)}-0${random.whole(1, 9)}-${random.whole(10, 29)} 00:00:00`;
    run`
      INSERT INTO Achievement (UserID, IsAward, Achivement_Type, Title, RecivedDate, Issue_by)
      VALUES (${id}, ${isAward}, ${isAward ? 'Award' : 'Certification'}, ${title}, ${received}, ${giver})`;
  }
}

/** These members hide their phone number and e-mail address from the wider network, and one in five also their picture. */
function addPrivacy(id: number, random: Random): void {
  // Each of these members gets two rows, told apart by Iswidernetwork. In the second, 0 hides a
  // detail.
  run`INSERT INTO Privacy (UserID, Iswidernetwork, Address) VALUES (${id}, 0, 1)`;
  run`INSERT INTO Privacy (UserID, Iswidernetwork, Profilepic, EmailID, Mobilenumber) VALUES (${id}, 1, ${random.chance(0.8)}, 0, 0)`;
}
