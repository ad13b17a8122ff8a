import { type CareersLinks, careersLinks, changeCareersLinks } from './careers';
import { all, one, run } from './database';
import { changeInvitation, invitation } from './invitation';
import type { Command, Row } from './operatorCommands';
import { addPicture, Mistake, readText } from './operatorFiles';

const schoolDetails = ['name', 'telephone', 'email', 'website', 'address', 'city'];
const contactDetails = ['address1', 'address2', 'city', 'country', 'telephone', 'email', 'latitude', 'longitude'];
const careersDetails: Record<string, keyof CareersLinks> = {
  mail: 'CareersMailAddress',
  campuslink: 'CampuslinkPageURL',
  collegeroute: 'CollegerouteSiteURL',
  brenn: 'BrennSiteURL',
};

/** What the group is: a new installation without demo content begins with these. */
export const installationCommands: Record<string, Command> = {
  schools: { does: 'lists every school with its id', run: () => all`SELECT ID, Name, Telephone, Email, Website, Address, City FROM School ORDER BY ID` },
  'schools add': {
    parameters: ['<name>', '<initials>', '<text file>', '[badge file]'],
    does: 'adds a school, which members can then choose',
    run: addSchool,
  },
  'schools set': { parameters: ['<id>', '<detail>', '<value>'], does: `changes its ${schoolDetails.join(', ')}`, run: changeSchool },
  contact: { does: 'shows what the contact page says', run: () => all`SELECT * FROM ContactUs` },
  'contact set': { parameters: ['<detail>', '<value>'], does: `changes its ${contactDetails.join(', ')}`, run: changeContact },
  careers: { does: 'shows where the careers page leads', run: () => [careersLinks()] },
  'careers set': {
    parameters: ['<detail>', '<address>'],
    does: `changes its ${Object.keys(careersDetails).join(', ')}; "none" takes one away`,
    run: changeCareers,
  },
  invitation: {
    parameters: ['[text file]'],
    does: 'shows or changes what members send to their friends',
    run(file) {
      if (file) changeInvitation(readText(file));
      return [{ Text: invitation() }];
    },
  },
};

function addSchool(name = '', initials = '', textFile = '', badgeFile = ''): Row[] {
  demandNewName(name);
  return run`
    INSERT INTO School (Name, ShortName, Description, PictureID)
    VALUES (${name}, ${initials}, ${readText(textFile)}, ${addPicture(badgeFile)}) RETURNING ID, Name`;
}

function demandNewName(name: string): void {
  if (one`SELECT 1 FROM School WHERE Name = ${name}`) throw new Mistake(`There is a school ${name} already.`);
}

function demandDetail(detail: string, known: string[]): void {
  if (!known.includes(detail)) throw new Mistake(`There is no detail ${detail}, only ${known.join(', ')}.`);
}

function changeSchool(id = '', detail = '', value = ''): Row[] {
  demandDetail(detail, schoolDetails);
  if (detail === 'name') demandNewName(value);
  const changed = run<Row>`
    UPDATE School SET
      Name = iif(${detail} = 'name', ${value}, Name),
      Telephone = iif(${detail} = 'telephone', ${value}, Telephone),
      Email = iif(${detail} = 'email', ${value}, Email),
      Website = iif(${detail} = 'website', ${value}, Website),
      Address = iif(${detail} = 'address', ${value}, Address),
      City = iif(${detail} = 'city', ${value}, City)
    WHERE ID = ${id} RETURNING ID, Name, Telephone, Email, Website, Address, City`;
  if (!changed.length) throw new Mistake(`There is no school ${id}. The command "schools" lists them.`);
  return changed;
}

function changeContact(detail = '', value = ''): Row[] {
  demandDetail(detail, contactDetails);
  if (/itude$/.test(detail) && !(Math.abs(Number(value)) <= 180)) throw new Mistake(`${value} is no ${detail}: it must be a number such as 51.4545.`);
  run`INSERT INTO ContactUs (IsActive) SELECT 1 WHERE NOT EXISTS (SELECT 1 FROM ContactUs)`;
  return run`
    UPDATE ContactUs SET
      AddressLine1 = iif(${detail} = 'address1', ${value}, AddressLine1),
      AddressLine2 = iif(${detail} = 'address2', ${value}, AddressLine2),
      City = iif(${detail} = 'city', ${value}, City),
      Country = iif(${detail} = 'country', ${value}, Country),
      Phone = iif(${detail} = 'telephone', ${value}, Phone),
      Email = iif(${detail} = 'email', ${value}, Email),
      Latitude = iif(${detail} = 'latitude', ${value}, Latitude),
      Longitude = iif(${detail} = 'longitude', ${value}, Longitude),
      UpdatedOn = datetime('now')
    RETURNING *`;
}

function changeCareers(detail = '', value = ''): Row[] {
  demandDetail(detail, Object.keys(careersDetails));
  const address = value === 'none' ? '' : value;
  const isRight = detail === 'mail' ? /^[^\s@]+@[^\s@]+$/ : /^https?:\/\/[^\s/]+/;
  if (address && !isRight.test(address)) {
    throw new Mistake(`${value} must be ${detail === 'mail' ? 'an e-mail address' : 'the whole address of a page, such as https://www.example.org/'}.`);
  }
  changeCareersLinks({ [careersDetails[detail]!]: address });
  return [careersLinks()];
}
