/*
 * Writes the content lists into their tables, drawing and storing the pictures on the way. A
 * picture is stored before the row that refers to it, because the row needs its id. The countries
 * must be in place beforehand, since each school looks up its own.
 */
import { changeCareersLinks } from '../community/careers';
import { run } from '../database';
import { badgeColours, drawBadge } from '../files/badge';
import { storePicture } from '../files/pictures';
import type { ColourScheme } from './colours';
import { aboutUs, banners, careersLinks, contact, questions } from './content/information';
import { news } from './content/news';
import { schools } from './content/schools';
import { daysAgo } from './dates';
import { countryId } from './lookupLists';
import { drawScene, type Subject } from './scene';

/** Adds the schools, the news, the banners and the office's information. */
export function fillContent(): void {
  for (const [place, { shortName, name, description, telephone, address, city, country }] of schools.entries()) {
    const colour = badgeColours[place]!;
    const domain = `${name.toLowerCase().replace(' ', '-')}.example`;
    run`
      INSERT INTO School (ShortName, Name, Colour, PictureID, Description, Telephone, Email, Website, Address, City, CountryID)
      VALUES (${shortName}, ${name}, ${colour}, ${storePicture(drawBadge(shortName, colour))}, ${textOf(description)}, ${telephone}, ${`office@${domain}`}, ${`https://www.${domain}`},
        ${address}, ${city}, ${countryId(country)})`;
  }
  // The pairs are made before the list is reversed, so the oldest article is inserted first but
  // keeps its original place for the drawing. The spread is needed because an iterator has no
  // reverse of its own.
  for (const [place, article] of [...news.entries()].reverse()) {
    run`
      INSERT INTO NewsArticle (Title, Descrp, PictureID, PublishedDate)
      VALUES (${article.title}, ${textOf(article.paragraphs)}, ${addScene(article, place)}, ${daysAgo(article.daysAgo)})`;
  }
  for (const [place, banner] of banners.entries()) {
    run`INSERT INTO Banner (Title, Descp, PictureID) VALUES (${banner.title}, ${banner.text}, ${addScene(banner, place)})`;
  }
  for (const [place, section] of aboutUs.entries()) {
    run`INSERT INTO AboutUs (Title, Content, PictureID) VALUES (${section.title}, ${textOf(section.paragraphs)}, ${addScene(section, place)})`;
  }
  for (const [place, { question, answer }] of questions.entries()) {
    // Positions start at 1, in the order of the list.
    run`INSERT INTO Question (Question, Answer, Position) VALUES (${question}, ${answer}, ${place + 1})`;
  }
  // A missing line becomes an empty string, and lines after the second are not stored.
  const [line1 = '', line2 = ''] = contact.address;
  run`
    INSERT INTO ContactUs (AddressLine1, AddressLine2, Email, Phone, City, Country, Latitude, Longitude)
    VALUES (${line1}, ${line2}, ${contact.email}, ${contact.telephone}, ${contact.city}, ${contact.country}, ${contact.latitude}, ${contact.longitude})`;
  changeCareersLinks(careersLinks);
}

const textOf = (paragraphs: string[]) => paragraphs.join('\n\n');

/**
 * Places start at 0, the drawings at 1. The same subject, colours and place in two lists give the
 * same arguments.
 */
function addScene({ subject, colours }: { subject: Subject; colours: ColourScheme }, place: number): number {
  return storePicture(drawScene(subject, colours, place + 1));
}
