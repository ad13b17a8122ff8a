import type { Page } from '@playwright/test';
import { expect, type GradumServer, test } from './gradum';
import { logIn } from './logIn';
import { openScreen } from './openScreen';
import { choosePhotograph } from './photograph';
import { startSignedIn } from './startSignedIn';

/** Opens a section's form from the profile, which is where saving leads back to. */
async function open(page: Page, section: number): Promise<void> {
  await openScreen(page, '/Gradum/ProfileView');
  await openScreen(page, `/Gradum/ProfileEdit?In1=${section}`);
}

const save = (page: Page) => page.getByRole('button', { name: 'Save' }).click();
const expectLeft = (page: Page) => expect(page.getByRole('button', { name: 'Save' })).toBeHidden();

async function search(page: Page, list: string, typed: string, option: string): Promise<void> {
  await page.getByRole('combobox', { name: list, exact: true }).click();
  await page.getByRole('searchbox').fill(typed);
  await page.getByRole('searchbox').press('Enter');
  await page.getByRole('dialog').getByRole('button', { name: option }).click();
}

type Row = Record<string, unknown>;

const rowsOf = (server: GradumServer, table: string, email: string) =>
  server.inDatabase((database) =>
    database.prepare(`SELECT * FROM ${table} WHERE ${table === 'Member' ? 'ID' : 'UserID'} = (SELECT ID FROM Member WHERE UserName = ?)`).all(email),
  ) as Row[];

test('saving personal information changes only what the member has edited, and a new country needs a new city', async ({ page, server }) => {
  const email = 'amara.osei@mail.example';
  const stored = () => ({ ...rowsOf(server, 'Member', email)[0], _metadata: {} }) as Row;
  await logIn(page, { email });
  const before = stored();
  await open(page, 1);
  await page.getByRole('combobox', { name: 'Country code' }).click();
  await page.getByRole('dialog').evaluate((list) => list.scrollTo(0, 2000));
  await page.getByLabel('Find your country').fill('a');
  await expect(page.getByRole('button', { name: 'Afghanistan' })).toBeInViewport();
  await page.getByLabel('Find your country').fill('united');
  await expect(page.locator('[aria-current]')).toHaveText('+44 United Kingdom');
  await page.getByRole('button', { name: 'Close' }).click();
  await page.getByLabel('What you do').fill('Harbour pilot');
  await save(page);
  await expect(page.getByText('Updated Successfully')).toBeVisible();
  await expectLeft(page);
  expect(stored()).toEqual({ ...before, Title: 'Harbour pilot', UpdatedOn: expect.anything() });

  await page.getByRole('button', { name: 'Edit your personal information' }).click();
  await expect(page.getByRole('heading', { name: 'Personal information' })).toBeVisible();
  expect(await page.getByText('Updated Successfully').count(), 'sentences that cover the next screen').toBe(0);
  await search(page, 'Country (optional)', 'ken', 'Kenya');
  await save(page);
  await expect(page.getByText('Choose your city.')).toBeVisible();
  await search(page, 'City', 'nai', 'Nairobi');
  await save(page);
  await expectLeft(page);
  expect(stored()).toMatchObject({ Title: 'Harbour pilot', MobCountryID: before.MobCountryID });
  expect(stored().CityID).not.toBe(before.CityID);

  await open(page, 1);
  await search(page, 'Country (optional)', '', 'Select');
  await save(page);
  await expectLeft(page);
  expect(stored()).toMatchObject({ CountryID: 0, CityID: 0 });
  await openScreen(page, '/Gradum/Search');
  await page.getByRole('searchbox').fill('mira');
  await page.getByRole('tab', { name: 'Location' }).click();
  await page.getByRole('button', { name: 'Add your country' }).click();
  await expect(page.getByRole('combobox', { name: 'Country (optional)' })).toHaveText('Select');
});

test("saved changes appear at once, even if the profile can't be loaded again", async ({ page }) => {
  await startSignedIn(page);
  await openScreen(page, '/Gradum/ProfileView');
  const name = page.getByRole('heading', { name: 'Mira Jansen' });
  await expect(name).toBeVisible();
  await page.route(/GetUserProfileWrapper/, (route) => route.abort());

  await openScreen(page, '/Gradum/ProfileEdit?In1=1');
  await page.getByLabel('First name').fill('Miranda');
  await search(page, 'Country (optional)', 'ken', 'Kenya');
  await search(page, 'City', 'mom', 'Mombasa');
  await save(page);
  await expectLeft(page);
  await expect(page.getByRole('heading', { name: 'Miranda Jansen' })).toBeVisible();
  await expect(page.getByText('Mombasa, Kenya')).toBeVisible();

  await page.getByRole('button', { name: 'Add a job' }).click();
  await page.getByLabel('Job title').fill('Harbour pilot');
  await page.getByLabel('Employer').fill('Port of Mombasa');
  await page.getByLabel('Start year').selectOption('2024');
  await save(page);
  await expect(page.getByRole('region', { name: 'Employment history' }).getByText('since 2024')).toBeVisible();
});

test("a form keeps its text until the server has it, and a lost answer doesn't create a second entry", async ({ page, context, server }) => {
  const email = 'farid.haddad@mail.example';
  await logIn(page, { email });
  const { length } = rowsOf(server, 'HigherEducation', email);
  await open(page, 2);
  await search(page, 'University', 'bristol', 'University of Bristol');
  await page.getByLabel('Qualification').selectOption('Doctorate');
  await page.getByLabel('Start year').selectOption('2019');
  await page.getByLabel('End year').selectOption('2012');
  await page.getByLabel('Subject').fill('Tides');
  await save(page);
  await expect(page.getByText("The end year can't come before the start year.")).toBeVisible();
  await page.getByLabel('End year').selectOption('2022');

  await context.route('**/ActionUpdateHighSchoolInformation', async (route) => {
    await route.fetch();
    await route.abort();
  });
  await save(page);
  await expect(page.getByText("This hasn't been sent yet.")).toBeVisible();
  await expect(page.getByLabel('Subject')).toHaveValue('Tides');
  await context.unrouteAll();
  await expect(page.getByText('Added Successfully')).toBeVisible();
  await expectLeft(page);
  expect(rowsOf(server, 'HigherEducation', email)).toHaveLength(length + 1);
});

test('a job that is opened again before a change to it has been sent goes on showing the change', async ({ page, context }) => {
  await startSignedIn(page);
  await openScreen(page, '/Gradum/ProfileView');
  const job = page.getByRole('region', { name: 'Employment history' }).getByRole('button', { name: /^Marine biologist/ });
  await job.click();
  const title = page.getByLabel('Job title');
  await title.fill('Head of seahorses');
  await context.setOffline(true);
  await save(page);
  const notice = page.getByText("This hasn't been sent yet.");
  await expect(notice).toBeVisible();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await job.click();
  await expect(notice).toBeVisible();
  // The connection may drop again before the profile has been loaded.
  await page.route('**/ActionGetUserProfileWrapper', () => {});
  await context.setOffline(false);
  await expect(notice).toBeHidden();
  await expect(title).toHaveValue('Head of seahorses', { timeout: 1000 });
});

test('a member can go on entering a first address while the profile is being refreshed', async ({ page, server }) => {
  const email = 'lucas.meyer@mail.example';
  server.inDatabase((database) => database.prepare('DELETE FROM Address WHERE UserID = (SELECT ID FROM Member WHERE UserName = ?)').run(email));
  await logIn(page, { email });
  await open(page, 4);
  const address = page.getByLabel('Address');
  await address.fill('4 Ring');
  // As if the member had come back from another app.
  await expect(async () => {
    const refreshed = page.waitForResponse(/GetUserProfileWrapper$/, { timeout: 1000 });
    await page.evaluate(() => dispatchEvent(new Event('visibilitychange')));
    await (await refreshed).finished();
  }).toPass();
  await page.waitForTimeout(300);
  await expect(address).toBeFocused();
  await page.keyboard.type(' Road');
  await expect(address).toHaveValue('4 Ring Road');
});

test('choosing a country for a first address also chooses a city, and choosing the saved country again brings back its city', async ({ page, server }) => {
  const email = 'elif.kaya@mail.example';
  server.inDatabase((database) => database.prepare('DELETE FROM Address WHERE UserID = (SELECT ID FROM Member WHERE UserName = ?)').run(email));
  await logIn(page, { email });
  await open(page, 4);
  const city = page.getByRole('combobox', { name: 'City' });
  await page.getByLabel('Address').fill('4 Ring Road');
  await search(page, 'Country', 'ken', 'Kenya');
  await expect(city).toHaveText('Eldoret');
  await save(page);
  await expectLeft(page);

  await page.getByRole('button', { name: 'Edit your contact information' }).click();
  await expect(city).toHaveText('Eldoret');
  await search(page, 'Country', 'ire', 'Ireland');
  await expect(city).toHaveText('Select');
  await search(page, 'Country', 'ken', 'Kenya');
  await expect(city).toHaveText('Eldoret');
});

test('a member can add a second school, and add and edit a certificate', async ({ page, server }) => {
  const email = 'amara.osei@mail.example';
  await logIn(page, { email });
  await openScreen(page, '/Gradum/ProfileView');
  await page.getByRole('button', { name: 'Add education' }).click();
  await page.getByRole('tab', { name: 'School' }).click();
  await page.getByRole('combobox', { name: 'School', exact: true }).selectOption('Northbrook');
  await page.getByLabel('Year you left school').selectOption('2009');
  await save(page);
  await expect(page.getByText('Added Successfully')).toBeVisible();
  await expectLeft(page);
  expect(rowsOf(server, 'SchoolEntry', email)).toHaveLength(2);

  const { length } = rowsOf(server, 'Achievement', email);
  await page.getByRole('button', { name: 'Add an achievement' }).click();
  await page.getByRole('combobox', { name: 'Achievement' }).selectOption('Certification');
  await page.getByLabel('Title').fill('First aid');
  await save(page);
  await page.getByRole('button', { name: 'Options for First aid' }).click();
  await page.getByRole('button', { name: 'Edit', exact: true }).click();
  await expect(page.getByLabel('Title')).toHaveValue('First aid');
  await page.getByLabel('Title').fill('Second aid');
  await save(page);
  await expect(page.getByRole('button', { name: 'Options for Second aid' })).toBeVisible();
  expect(rowsOf(server, 'Achievement', email)).toHaveLength(length + 1);
});

test("a document's type and size are checked when it is chosen, and it is saved with its certificate", async ({ page, server }) => {
  const email = 'carla.fuentes@mail.example';
  await logIn(page, { email });
  await open(page, 7);
  async function choose(name: string, bytes: number): Promise<void> {
    const chooser = page.waitForEvent('filechooser');
    await page.getByLabel('Document').click();
    await (await chooser).setFiles({ name, mimeType: '', buffer: Buffer.from('%PDF-1.7'.padEnd(bytes)) });
  }
  await choose('licence.pdf.txt', 100);
  await expect(page.getByText('Invalid file format.')).toBeVisible();
  await choose('licence.pdf', 2 ** 21 + 1);
  await expect(page.getByText('Maximum allowed file size is 2MB')).toBeVisible();
  await choose('licence.pdf', 100);
  await page.getByRole('button', { name: 'Remove the file' }).press('Enter');
  await expect(page.getByRole('button', { name: /Choose a file$/ })).toBeFocused();
  await choose('licence.pdf', 2 ** 21);
  await expect(page.getByText('Maximum allowed file size is 2MB')).toBeHidden();

  await page.getByLabel('Achievement').selectOption('Certification');
  await page.getByLabel('Title').fill('Skipper');
  await save(page);
  await expectLeft(page);
  expect(rowsOf(server, 'Achievement', email)).toContainEqual(expect.objectContaining({ Title: 'Skipper', IsAward: 0, FileID: expect.any(Number) }));

  // iPhones give all photos from the camera the same name.
  await page.getByRole('button', { name: 'Options for Skipper' }).click();
  await page.getByRole('button', { name: 'Edit', exact: true }).click();
  await choose('licence.pdf', 200);
  await save(page);
  await expectLeft(page);
});

test('a photographed certificate is saved without what the camera has noted in it, such as the place', async ({ page, server }) => {
  await startSignedIn(page);
  await open(page, 7);
  await choosePhotograph(page, page.getByLabel('Document'));
  await page.getByLabel('Achievement').selectOption('Certification');
  await page.getByLabel('Title').fill('Skipper');
  await save(page);
  await expectLeft(page);
  const latest = "SELECT Name, instr(Content, CAST('Exif' AS BLOB)) AS Notes FROM StoredFile ORDER BY ID DESC LIMIT 1";
  expect(server.inDatabase((database) => database.prepare(latest).get([]))).toMatchObject({ Name: 'IMG_0412.jpg', Notes: 0 });
});
