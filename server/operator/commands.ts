import { deleteInSteps, inSteps } from '../community/inSteps';
import { all, run, sql } from '../database';
import { Mistake } from '../mistakes';
import { albumCommands } from './albumCommands';
import type { Command } from './command';
import { textIn } from './details';
import { eventCommands } from './eventCommands';
import { addPicture, readText } from './files';
import { installationCommands } from './installationCommands';
import { memberCommands } from './memberCommands';
import { memberSchoolCommands } from './memberSchoolCommands';
import { mentorCommands } from './mentorCommands';
import { reportCommands } from './reportCommands';
import { schoolCommands } from './schoolCommands';
import type { Row } from './text';

const state = sql`iif(IsActive, 'published', 'withdrawn') AS State`;

interface Content {
  hasPictures: boolean;
  list(): Row[];
  show(id: string, IsActive: boolean): Row[] | Promise<Row[]>;
  add(title: string, text: string, PictureID: number): Row[] | Promise<Row[]>;
}

export const commands: Record<string, Command> = {
  ...commandsFor('news', 'article', {
    hasPictures: true,
    list: () => all`SELECT ID, ${state}, date(PublishedDate) AS Published, Title FROM NewsArticle ORDER BY ID DESC`,
    show: (id, IsActive) =>
      tellOfNews(IsActive, run`UPDATE NewsArticle SET IsActive = ${IsActive}, UpdatedOn = datetime('now') WHERE ID = ${id} RETURNING ID, Title`),
    add: (title, text, PictureID) =>
      tellOfNews(true, run`INSERT INTO NewsArticle (Title, Descrp, PictureID) VALUES (${title}, ${text}, ${PictureID}) RETURNING ID, Title`),
  }),
  ...commandsFor('banners', 'banner', {
    hasPictures: true,
    list: () => all`SELECT ID, ${state}, Title, Descp AS Text FROM Banner ORDER BY ID`,
    show: (id, IsActive) => run`UPDATE Banner SET IsActive = ${IsActive}, UpdatedOn = datetime('now') WHERE ID = ${id} RETURNING ID, Title`,
    add: (title, text, PictureID) => run`INSERT INTO Banner (Title, Descp, PictureID) VALUES (${title}, ${text}, ${PictureID}) RETURNING ID, Title`,
  }),
  ...commandsFor('questions', 'question', {
    hasPictures: false,
    list: () => all`SELECT ID, ${state}, Question FROM Question ORDER BY Position, ID`,
    show: (id, IsActive) => run`UPDATE Question SET IsActive = ${IsActive}, UpdatedOn = datetime('now') WHERE ID = ${id} RETURNING ID, Question`,
    add: (title, text) => run`
      INSERT INTO Question (Question, Answer, Position) SELECT ${title}, ${text}, ifnull(max(Position), 0) + 1 FROM Question RETURNING ID, Question`,
  }),
  ...commandsFor('about-us', 'entry', {
    hasPictures: true,
    list: () => all`SELECT ID, ${state}, Title FROM AboutUs ORDER BY ID`,
    show: (id, IsActive) => run`UPDATE AboutUs SET IsActive = ${IsActive}, UpdatedOn = datetime('now') WHERE ID = ${id} RETURNING ID, Title`,
    add: (title, text, PictureID) => run`INSERT INTO AboutUs (Title, Content, PictureID) VALUES (${title}, ${text}, ${PictureID}) RETURNING ID, Title`,
  }),
  ...eventCommands,
  ...albumCommands,
  ...schoolCommands,
  ...installationCommands,
  ...mentorCommands,
  ...memberCommands,
  ...memberSchoolCommands,
  ...reportCommands,
};

function commandsFor(name: string, entry: string, content: Content): Record<string, Command> {
  const show =
    (IsActive: boolean) =>
    async (id = '') => {
      const rows = await content.show(id, IsActive);
      if (!rows.length) throw new Mistake(`There is no ${entry} ${id}. The command "${name}" lists what there is.`);
      return rows;
    };
  return {
    [name]: { does: `lists every ${entry} with its id`, run: content.list },
    [`${name} publish`]: { parameters: ['<id>'], does: `shows the ${entry} in the app`, run: show(true) },
    [`${name} withdraw`]: { parameters: ['<id>'], does: `takes the ${entry} out of the app`, run: show(false) },
    [`${name} add`]: {
      parameters: ['<title>', '<text file>', ...(content.hasPictures ? ['[picture file]'] : [])],
      does: `publishes a new ${entry}`,
      async run(title, textFile, pictureFile) {
        const texts = [textIn(title!), readText(textFile!)] as const;
        const PictureID = await addPicture(pictureFile);
        return content.add(...texts, PictureID);
      },
    },
  };
}

/** When an article is published, all members get a notification. When it is withdrawn, the notification is deleted. */
async function tellOfNews(isPublished: boolean, articles: Row[]): Promise<Row[]> {
  for (const { ID, Title } of articles) {
    const isAbout = sql`ReferenceID = ${ID!} AND Module = 'News'`;
    // In the order of their ids, so that publishing again reaches the others if the command was interrupted.
    const told = sql`SELECT max(MemberID) FROM Notification WHERE ${isAbout}`;
    if (isPublished) {
      await inSteps(sql`
        INSERT INTO Notification (MemberID, Module, ReferenceID, Content) SELECT ID, 'News', ${ID!}, ${`News: ${Title}`} FROM Member
        WHERE ID > ifnull((${told}), 0) ORDER BY ID LIMIT 100 RETURNING ID`);
    } else await deleteInSteps(sql`Notification`, isAbout);
  }
  return articles;
}
