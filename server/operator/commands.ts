import { setTimeout as pause } from 'node:timers/promises';
import { all, inTransaction, one, run, sql } from '../database';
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
  show(id: string, IsActive: boolean): Row[];
  add(title: string, text: string, PictureID: number): Row[];
  /** Notifies the members. Runs after the transaction, because it would block the server for too long. */
  tell?(IsActive: boolean, rows: Row[]): Promise<void>;
}

export const commands: Record<string, Command> = {
  ...commandsFor('news', 'article', {
    hasPictures: true,
    list: () => all`SELECT ID, ${state}, date(PublishedDate) AS Published, Title FROM NewsArticle ORDER BY ID DESC`,
    show: (id, IsActive) => run`UPDATE NewsArticle SET IsActive = ${IsActive}, UpdatedOn = datetime('now') WHERE ID = ${id} RETURNING ID, Title`,
    add: (title, text, PictureID) => run`INSERT INTO NewsArticle (Title, Descrp, PictureID) VALUES (${title}, ${text}, ${PictureID}) RETURNING ID, Title`,
    tell: tellOfNews,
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
      const rows = inTransaction(() => content.show(id, IsActive));
      if (!rows.length) throw new Mistake(`There is no ${entry} ${id}. The command "${name}" lists what there is.`);
      await content.tell?.(IsActive, rows);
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
        const rows = inTransaction(() => content.add(...texts, PictureID));
        await content.tell?.(true, rows);
        return rows;
      },
    },
  };
}

/** How many members are notified in one write. The server can't write until it has finished. */
const toldAtOnce = 5000;

/** When an article is published, all members get a notification. When it is withdrawn, the notification is deleted. */
async function tellOfNews(isPublished: boolean, articles: Row[]): Promise<void> {
  const { Last } = one<{ Last: number }>`SELECT max(ID) AS Last FROM Member`!;
  for (const { ID, Title } of articles) {
    const isNews = sql`ReferenceID = ${ID!} AND Module = 'News' AND MemberID`;
    for (let after = 0; after < Last; after += toldAtOnce) {
      const [first, last] = [after + 1, after + toldAtOnce];
      if (isPublished) {
        run`
          INSERT INTO Notification (MemberID, Module, ReferenceID, Content) SELECT ID, 'News', ${ID!}, ${`News: ${Title}`} FROM Member
          WHERE ID BETWEEN ${first} AND ${last} AND NOT EXISTS (SELECT 1 FROM Notification WHERE ${isNews} = Member.ID)`;
      } else run`DELETE FROM Notification WHERE ${isNews} BETWEEN ${first} AND ${last}`;
      await pause(10);
    }
  }
}
