import { albumCommands } from './albumCommands';
import { all, inTransaction, one, run } from './database';
import { eventCommands } from './eventCommands';
import { deleteGroup } from './groups';
import { installationCommands } from './installationCommands';
import { mentorCommands } from './mentorCommands';
import { addPicture, Mistake, readText } from './operatorFiles';

export type Row = Record<string, string | number>;

export interface Command {
  /** What stands behind the command's name; what is in square brackets can be left out. */
  parameters?: string[];
  does: string;
  run(...given: string[]): Row[] | Promise<Row[]>;
}

interface Content {
  hasPictures: boolean;
  list(): Row[];
  show(id: string, IsActive: boolean): Row[];
  add(title: string, text: string, PictureID: number): Row[];
}

export const commands: Record<string, Command> = {
  ...commandsFor('news', 'article', {
    hasPictures: true,
    list: () => all`SELECT ID, iif(IsActive, 'published', 'withdrawn'), PublishedDate, Title FROM NewsArticle ORDER BY ID DESC`,
    show: (id, IsActive) =>
      tellOfNews(IsActive, run`UPDATE NewsArticle SET IsActive = ${IsActive}, UpdatedOn = datetime('now') WHERE ID = ${id} RETURNING ID, Title`),
    add: (title, text, PictureID) =>
      tellOfNews(true, run`INSERT INTO NewsArticle (Title, Descrp, PictureID) VALUES (${title}, ${text}, ${PictureID}) RETURNING ID, Title`),
  }),
  ...commandsFor('banners', 'banner', {
    hasPictures: true,
    list: () => all`SELECT ID, iif(IsActive, 'published', 'withdrawn'), Title, Descp FROM Banner ORDER BY ID`,
    show: (id, IsActive) => run`UPDATE Banner SET IsActive = ${IsActive}, UpdatedOn = datetime('now') WHERE ID = ${id} RETURNING ID, Title`,
    add: (title, text, PictureID) => run`INSERT INTO Banner (Title, Descp, PictureID) VALUES (${title}, ${text}, ${PictureID}) RETURNING ID, Title`,
  }),
  ...commandsFor('questions', 'question', {
    hasPictures: false,
    list: () => all`SELECT ID, iif(IsActive, 'published', 'withdrawn'), Question FROM Question ORDER BY Position, ID`,
    show: (id, IsActive) => run`UPDATE Question SET IsActive = ${IsActive}, UpdatedOn = datetime('now') WHERE ID = ${id} RETURNING ID, Question`,
    add: (title, text) => run`
      INSERT INTO Question (Question, Answer, Position) SELECT ${title}, ${text}, ifnull(max(Position), 0) + 1 FROM Question RETURNING ID, Question`,
  }),
  ...commandsFor('about-us', 'entry', {
    hasPictures: true,
    list: () => all`SELECT ID, iif(IsActive, 'published', 'withdrawn'), Title FROM AboutUs ORDER BY ID`,
    show: (id, IsActive) => run`UPDATE AboutUs SET IsActive = ${IsActive}, UpdatedOn = datetime('now') WHERE ID = ${id} RETURNING ID, Title`,
    add: (title, text, PictureID) => run`INSERT INTO AboutUs (Title, Content, PictureID) VALUES (${title}, ${text}, ${PictureID}) RETURNING ID, Title`,
  }),
  ...eventCommands,
  ...albumCommands,
  ...installationCommands,
  ...mentorCommands,
  'member block': { parameters: ['<user name>'], does: 'shuts a member out of the network', run: (userName) => block(userName!, true) },
  'member unblock': { parameters: ['<user name>'], does: 'lets the member in again', run: (userName) => block(userName!, false) },
  feedback: {
    does: 'shows what members say about the app, the latest first',
    run: () => all`SELECT ID, CreatedOn, UserName, Feedback, Comments FROM AppFeedback ORDER BY ID DESC`,
  },
  reports: {
    does: 'shows whom and which groups and posts members report, and why, the latest first',
    run: () => all`
      SELECT Report.CreatedOn, Reporter.UserName, 'reports ' || Reported, Reason, Description
      FROM (
        SELECT MemberReport.CreatedOn, ReportedBy, UserName AS Reported, Reason, Description FROM MemberReport JOIN Member ON Member.ID = ReportedID
        UNION ALL
        SELECT GroupReport.CreatedOn, ReportedBy, 'group ' || MemberGroup.ID || ', ' || Name, Reason, Description
        FROM GroupReport JOIN MemberGroup ON MemberGroup.ID = GroupID
        UNION ALL
        SELECT PostReport.CreatedOn, ReportedBy, 'post ' || Post.ID || ', ' || Content, Reason, Description FROM PostReport JOIN Post ON Post.ID = PostID) AS Report
      JOIN Member AS Reporter ON Reporter.ID = ReportedBy
      ORDER BY Report.CreatedOn DESC`,
  },
  'group delete': { parameters: ['<id>'], does: 'deletes a group that members have reported', run: (id) => removeGroup(Number(id)) },
  'help-requests': {
    does: 'shows who asks for help, the latest first',
    run: () => all`SELECT ID, CreatedOn, FirstName, Email, PhoneCode || ' ' || Phone, Message FROM HelpRequest ORDER BY ID DESC`,
  },
};

function commandsFor(name: string, entry: string, content: Content): Record<string, Command> {
  const show =
    (IsActive: boolean) =>
    (id = '') => {
      const rows = inTransaction(() => content.show(id, IsActive));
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
      run: (title, textFile, pictureFile) => inTransaction(() => content.add(title!, readText(textFile!), addPicture(pictureFile))),
    },
  };
}

/** Every member hears once of what is published, and no longer of what is withdrawn. */
function tellOfNews(isPublished: boolean, articles: Row[]): Row[] {
  for (const { ID, Title } of articles) {
    if (isPublished) {
      run`
        INSERT INTO Notification (MemberID, Module, ReferenceID, Content) SELECT ID, 'News', ${ID!}, ${`New for you: ${Title}`} FROM Member
        WHERE ID NOT IN (SELECT MemberID FROM Notification WHERE ReferenceID = ${ID!} AND Module = 'News')`;
    } else run`DELETE FROM Notification WHERE ReferenceID = ${ID!} AND Module = 'News'`;
  }
  return articles;
}

function memberNamed(userName: string): number {
  const member = one<{ ID: number }>`SELECT ID FROM Member WHERE UserName = ${userName}`;
  if (!member) throw new Mistake(`Nobody has the user name ${userName}.`);
  return member.ID;
}

function removeGroup(id: number): Row[] {
  const group = one<Row>`SELECT ID, Name, 'deleted' FROM MemberGroup WHERE ID = ${id}`;
  if (!group) throw new Mistake(`There is no group ${id}.`);
  inTransaction(() => deleteGroup(id));
  return [group];
}

function block(userName: string, IsBlocked: boolean): Row[] {
  return run`UPDATE Member SET IsBlocked = ${IsBlocked} WHERE ID = ${memberNamed(userName)} RETURNING UserName, iif(IsBlocked, 'blocked', 'not blocked')`;
}
