import { all, inTransaction, one, run, type Sql, sql } from '../database';
import { badgeColours, drawBadge } from '../files/badge';
import { storePicture } from '../files/pictures';
import { Mistake } from '../mistakes';
import type { Command } from './command';
import { type Details, emailIn, field, namesOf, openField, pageIn, shownDetails, textIn, withDetail } from './details';
import { addPicture, readText } from './files';
import type { Row, Text } from './text';

interface School {
  Name: string;
  ShortName: string;
  Description: string;
  PictureID: number;
  /** The colour of a badge with initials; empty if the school has its own picture. */
  Colour: string;
  Telephone: string;
  Email: string;
  Website: string;
  Address: string;
  City: string;
}

const details: Details<School> = {
  name: field('Name', newName),
  initials: field('ShortName'),
  colour: field('Colour', colourIn),
  badge: { read: async (file) => ({ Colour: '', PictureID: await addPicture(file) }), show: ({ Colour }) => (Colour ? 'the initials' : 'a picture') },
  telephone: openField('Telephone'),
  email: openField('Email', emailIn),
  website: openField('Website', pageIn),
  address: openField('Address'),
  city: openField('City'),
  text: field('Description', readText),
};

export const schoolCommands: Record<string, Command> = {
  schools: {
    parameters: ['[id]'],
    does: 'lists every school with its id, or the details of one',
    run: (id) => (id ? shown(id) : listed(sql`true`)),
  },
  'schools add': {
    parameters: ['<name>', '<initials>', '<text file>', '[badge file]'],
    does: 'adds a school, which members can then choose',
    async run(name = '', initials = '', textFile = '', badgeFile = '') {
      const [Name, ShortName, Description] = [newName(name), textIn(initials), readText(textFile)];
      const { Schools } = one<{ Schools: number }>`SELECT count(*) AS Schools FROM School`!;
      const Colour = badgeFile ? '' : badgeColours[Schools % badgeColours.length]!;
      const PictureID = (await addPicture(badgeFile)) || storePicture(drawBadge(ShortName, Colour));
      const { ID } = one<{ ID: number }>`
        INSERT INTO School (Name, ShortName, Description, Colour, PictureID)
        VALUES (${Name}, ${ShortName}, ${Description}, ${Colour}, ${PictureID}) RETURNING ID`!;
      return listed(sql`ID = ${ID}`);
    },
  },
  'schools set': {
    parameters: ['<id>', '<detail>', '<value>'],
    does: `changes its ${namesOf(details)}`,
    run: (id = '', detail = '', value = '') => changeDetail(id, detail, value),
  },
  'schools delete': { parameters: ['<id>'], does: 'deletes a school that no member has attended', run: (id = '') => inTransaction(() => remove(id)) },
};

function newName(value: string): string {
  const name = textIn(value);
  if (one`SELECT 1 FROM School WHERE Name = ${name}`) throw new Mistake(`There is already a school called ${name}.`);
  return name;
}

function colourIn(value: string): string {
  if (!/^#[\da-f]{6}$/i.test(value)) throw new Mistake(`${value} isn't a colour. Write it with six digits, such as "#0f766f".`);
  return value;
}

function schoolWith(id: string): School {
  const school = one<School>`
    SELECT Name, ShortName, Description, PictureID, Colour, Telephone, Email, Website, Address, City FROM School WHERE ID = ${id}`;
  if (!school) throw new Mistake(`There is no school ${id}. The command "schools" lists them.`);
  return school;
}

const listed = (condition: Sql) => all<Row>`
  SELECT ID, ShortName AS Initials, Name, City, (SELECT count(*) FROM Member WHERE SchoolID = School.ID) AS Members FROM School WHERE ${condition} ORDER BY ID`;

const shown = (id: string) => shownDetails(schoolWith(id), details);

async function changeDetail(id: string, detail: string, value: string): Promise<Text> {
  const former = schoolWith(id);
  const school = await withDetail(former, details, detail, value);
  const { Name, ShortName, Description, Colour, Telephone, Email, Website, Address, City } = school;
  const isRedrawn = Colour && (Colour !== former.Colour || ShortName !== former.ShortName);
  const PictureID = isRedrawn ? storePicture(drawBadge(ShortName, Colour)) : school.PictureID;
  inTransaction(() => {
    run`
      UPDATE School SET Name = ${Name}, ShortName = ${ShortName}, Description = ${Description}, PictureID = ${PictureID}, Colour = ${Colour},
        Telephone = ${Telephone}, Email = ${Email}, Website = ${Website}, Address = ${Address}, City = ${City}
      WHERE ID = ${id}`;
    if (PictureID !== former.PictureID) run`DELETE FROM Picture WHERE ID = ${former.PictureID}`;
  });
  return shown(id);
}

function remove(id: string): Text {
  const { Name, PictureID } = schoolWith(id);
  if (one`SELECT 1 FROM Member WHERE SchoolID = ${id} UNION ALL SELECT 1 FROM SchoolEntry WHERE SchoolID = ${id}`) {
    throw new Mistake(`Members have attended ${Name}. The command "members ${id}" lists those who belong to it.`);
  }
  run`DELETE FROM School WHERE ID = ${id}`;
  run`DELETE FROM Picture WHERE ID = ${PictureID}`;
  return { text: `${Name} is deleted.` };
}
