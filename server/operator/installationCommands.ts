import { existsSync } from 'node:fs';
import { dirname } from 'node:path';
import { type CareersLinks, careersLinks, changeCareersLinks } from '../community/careers';
import { changeInvitation, invitation } from '../community/invitation';
import { type Contact, changeContact, contact } from '../contact';
import { saveCopy } from '../database';
import { Mistake } from '../mistakes';
import type { Command } from './command';
import { type Details, emailIn, namesOf, openField, pageIn, position, shownDetails, withDetail } from './details';
import { pathOf, readText } from './files';
import type { Text } from './text';

const contactDetails: Details<Contact> = {
  address1: openField('AddressLine1'),
  address2: openField('AddressLine2'),
  city: openField('City'),
  country: openField('Country'),
  telephone: openField('Phone'),
  email: openField('Email', emailIn),
  position,
};

const careersDetails: Details<CareersLinks> = {
  mail: openField('CareersMailAddress', emailIn),
  campuslink: openField('CampuslinkPageURL', pageIn),
  collegeroute: openField('CollegerouteSiteURL', pageIn),
  brenn: openField('BrennSiteURL', pageIn),
};

const shownContact = () => shownDetails(contact(), contactDetails);
const shownCareers = () => shownDetails(careersLinks(), careersDetails);

/** Commands to set up a new installation without demo content. */
export const installationCommands: Record<string, Command> = {
  contact: { does: "shows the office's details, as on the contact page and the legal pages", run: shownContact },
  'contact set': {
    parameters: ['<detail>', '<value>'],
    does: `changes its ${namesOf(contactDetails)}`,
    async run(detail = '', value = '') {
      changeContact(await withDetail(contact(), contactDetails, detail, value));
      return shownContact();
    },
  },
  careers: { does: 'shows where the careers page leads', run: shownCareers },
  'careers set': {
    parameters: ['<detail>', '<address>'],
    does: `changes its ${namesOf(careersDetails)}; "none" removes one`,
    async run(detail = '', address = '') {
      changeCareersLinks(await withDetail(careersLinks(), careersDetails, detail, address));
      return shownCareers();
    },
  },
  invitation: {
    parameters: ['[text file]'],
    does: 'shows or changes the invitation that members send to their friends',
    run(file) {
      if (file) changeInvitation(readText(file));
      return { text: invitation() };
    },
  },
  backup: { parameters: ['<file>'], does: 'saves everything in a new file, even while the server is running', run: (file) => backUp(pathOf(file!)) },
};

function backUp(file: string): Text {
  if (existsSync(file)) throw new Mistake(`The file ${file} already exists.`);
  if (!existsSync(dirname(file))) throw new Mistake(`There is no folder ${dirname(file)}.`);
  saveCopy(file);
  return { text: `Everything is saved in ${file}` };
}
