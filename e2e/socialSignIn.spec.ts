import type { Page } from '@playwright/test';
import { addAndroidShell, openLinkToApp } from './androidShell';
import { test as base, expect } from './gradum';
import { logOut } from './logIn';
import { findInMail } from './mail';
import { fillRegistration } from './register';
import { type Person, startProvider } from './standInProvider';

const mira = { given_name: 'Mira', family_name: 'Lindqvist', email: 'mira@gradum.example', email_verified: true };
const noor = { given_name: 'Noor', family_name: 'Haddad', email: 'noor.haddad@mail.example', email_verified: 'true' };
const zoe = { given_name: 'Zoë', family_name: 'Marsh', email: 'zoe.marsh@mail.example', email_verified: true };
const miguel = { given_name: 'Miguel', family_name: 'Cruz', email: 'miguel.cruz@mail.example' };
const tessa = { given_name: 'Tessa', family_name: 'Kerr', email: 'tessa.kerr@mail.example', email_verified: false };
const hidden = { given_name: 'Miguel', family_name: 'Cruz', email: 'x7f3@relay.example', email_verified: true };

type Provider = Awaited<ReturnType<typeof startProvider>>;

const test = base.extend<{ provider: Provider }>({
  settings: ({ provider }, use) => use(provider.settings),
  // biome-ignore lint/correctness/noEmptyPattern: Playwright requires this pattern
  async provider({}, use) {
    const provider = await startProvider([mira, noor, zoe, miguel, tessa, hidden]);
    await use(provider);
    provider.stop();
  },
});

/** Goes to the provider's page and logs in there as this person. Without one, cancels. */
async function continueWith(page: Page, provider: string, person?: Person): Promise<void> {
  await page.getByRole('button', { name: `Continue with ${provider}` }).click();
  await page.getByRole('button', { name: person?.email ?? 'Cancel' }).click();
}

test('an account with a provider logs in its member, and fills in the registration form for anyone else', async ({ page }) => {
  await page.goto('/Gradum/Login');
  await continueWith(page, 'LinkedIn');
  await expect(page.getByText('You have cancelled Login in Linkedin')).toBeVisible();

  await continueWith(page, 'Apple', noor);
  await expect(page.getByLabel('E-mail address')).toHaveValue(noor.email);
  await expect(page.getByLabel('First name')).toHaveValue('Noor');
  await expect(page.getByLabel('Last name')).toHaveValue('Haddad');

  await page.getByRole('button', { name: 'Log in' }).click();
  await page.getByRole('button', { name: 'Sign up' }).click();
  await expect(page.getByRole('heading', { name: 'Create your account' })).toBeVisible();
  await expect(page.getByLabel('First name')).toHaveValue('');
  await continueWith(page, 'Google', mira);
  await expect(page.getByText('Hello, Mira')).toBeVisible();
  await page.reload();
  await expect(page.getByText('Hello, Mira')).toBeVisible();
});

for (const [provider, person] of [
  ['Facebook', miguel],
  ['Apple', hidden],
] as const) {
  test(`${provider} is enough to log in as ${person.email} once the member has confirmed the account with their password`, async ({ page }) => {
    await page.goto('/Gradum/Login');
    await continueWith(page, provider, person);
    const fromThenOn = `Log in with your password this time. From then on, you can use ${provider}.`;
    if (person === hidden) {
      await expect(page.getByText(`Already a member? ${fromThenOn}`)).toBeVisible();
      await page.getByRole('button', { name: 'Log in' }).click();
    }
    await expect(page.getByText(`You already have an account. ${fromThenOn}`)).toBeVisible();
    if (person === hidden) await page.getByLabel('E-mail address').fill(miguel.email);
    await expect(page.getByLabel('E-mail address')).toHaveValue(miguel.email);
    await page.getByLabel('Password').fill('harbour2016');
    await page.getByRole('button', { name: 'Log in', exact: true }).click();
    await expect(page.getByText('Hello, Miguel')).toBeVisible();
    await logOut(page);
    await continueWith(page, provider, person);
    await expect(page.getByText('Hello, Miguel')).toBeVisible();
  });
}

test("resetting a forgotten password also links the provider's account", async ({ page, server }) => {
  await page.goto('/Gradum/Login');
  await continueWith(page, 'LinkedIn', tessa);
  await page.getByRole('button', { name: 'Forgot password?' }).click();
  await expect(page.getByRole('heading', { name: 'Forgot password' })).toBeVisible();
  await page.getByLabel('E-mail address').fill(tessa.email);
  await page.keyboard.press('Enter');
  await page.getByLabel('Four-digit code').fill(await findInMail(server, tessa.email, /\d{4}(?= is your)/));
  await page.keyboard.press('Enter');
  await page.getByLabel('New password').fill('another harbour');
  await page.getByLabel('Repeat password').fill('another harbour');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Hello, Tessa')).toBeVisible();
  await logOut(page);
  await continueWith(page, 'LinkedIn', tessa);
  await expect(page.getByText('Hello, Tessa')).toBeVisible();
});

test('the registration form keeps its entries when a provider fills in the rest, or when that is cancelled, but not for the next person', async ({
  page,
  context,
}) => {
  await page.goto('/Gradum/Registration');
  await page.getByLabel('First name').fill('N.');
  await page.getByLabel('School', { exact: true }).selectOption('Harbour View');
  await page.getByLabel('Mobile number').fill('07700 900123');
  for (const person of [undefined, noor]) {
    await continueWith(page, 'Google', person);
    await expect(page.getByLabel('First name')).toHaveValue(person?.given_name ?? 'N.');
    await expect(page.getByLabel('School', { exact: true }).locator('option:checked')).toHaveText('Harbour View');
    await expect(page.getByLabel('Mobile number')).toHaveValue('07700 900123');
  }

  await page.getByRole('button', { name: 'Continue with Google' }).click();
  await page.getByRole('button', { name: 'Cancel' }).waitFor();
  await page.goBack();
  await expect(page.getByLabel('Mobile number')).toHaveValue('07700 900123');

  await page.close();
  const next = await context.newPage();
  await next.goto('/Gradum/Registration');
  await next.getByLabel('School', { exact: true }).selectOption('Harbour View');
  await expect(next.getByLabel('First name')).toHaveValue('');
});

test("a new member can use the provider's picture on their profile", async ({ page, server }) => {
  await fillRegistration(page, 'somebody@mail.example');
  await continueWith(page, 'Google', zoe);
  await expect(page.getByLabel('Show this picture on my profile')).toBeChecked();
  await page.getByLabel("I'm not a robot").check();
  await page.getByRole('button', { name: 'Create account' }).click();
  await expect(page.getByRole('heading', { name: 'Welcome to Gradum' })).toBeVisible();
  const find = 'SELECT length(Content) AS length FROM Picture JOIN Member ON PictureID = Picture.ID WHERE UserName = ?';
  await expect.poll(() => server.inDatabase((database) => database.prepare(find).get([zoe.email]))).toMatchObject({ length: expect.any(Number) });
});

/** Like `continueWith`, but in the phone's shell, where the provider's page opens over the app. */
async function continueOverTheApp(page: Page, provider: string, { email }: Person): Promise<void> {
  const opened = page.waitForEvent('popup');
  await page.getByRole('button', { name: `Continue with ${provider}` }).click();
  const providerPage = await opened;
  await providerPage.getByRole('button', { name: email }).click();
  const back = providerPage.getByRole('link', { name: 'Back to Gradum' });
  await openLinkToApp(page, (await back.getAttribute('href'))!);
  await providerPage.close();
}

test('on a phone, the page of a provider leads back to the same form, and "Back" from there to the previous screen', async ({ page }) => {
  await addAndroidShell(page);
  await page.goto('/Gradum/PreLogin');
  await page.getByRole('button', { name: 'Sign up' }).click();
  await page.getByLabel('Mobile number').fill('07700 900123');
  await continueOverTheApp(page, 'LinkedIn', noor);
  await expect(page.getByLabel('First name')).toHaveValue('Noor');
  await expect(page.getByLabel('Mobile number')).toHaveValue('07700 900123');
  await page.getByRole('button', { name: 'Back', exact: true }).click();

  // The form is empty for the next person.
  await page.getByRole('button', { name: 'Sign up' }).click();
  await expect(page.getByLabel('Mobile number')).toHaveValue('');
  await expect(page.getByLabel('First name')).toHaveValue('');
  await continueOverTheApp(page, 'Google', mira);
  await expect(page.getByText('Hello, Mira')).toBeVisible();
});

/** Adds an account chooser to the phone's shell, whose owner picks this person's account. */
async function addAccountChooser(page: Page, provider: Provider, person: Person): Promise<void> {
  await page.exposeFunction('proofFor', (client_id: string, nonce: string) => provider.tokenOf(person, new URLSearchParams({ client_id, nonce })));
  await page.addInitScript(() => {
    const { Capacitor, proofFor } = window as any;
    const { nativePromise } = Capacitor;
    const methods = ['initialize', 'login'].map((name) => ({ name, rtype: 'promise' }));
    Capacitor.PluginHeaders.push({ name: 'SocialLogin', methods });
    let clientId = '';
    Capacitor.nativePromise = async (plugin: string, method: string, given: any) => {
      if (plugin !== 'SocialLogin') return nativePromise(plugin, method, given);
      if (method === 'login') return { provider: 'google', result: { responseType: 'online', idToken: await proofFor(clientId, given.options.nonce) } };
      clientId = given.google.webClientId;
    };
  });
}

test("on a phone with an account chooser, the provider's page isn't needed", async ({ page, provider }) => {
  await addAndroidShell(page);
  await addAccountChooser(page, provider, mira);
  await page.goto('/Gradum/Login');
  await page.getByRole('button', { name: 'Continue with Google' }).click();
  await expect(page.getByText('Hello, Mira')).toBeVisible();
});
