import { mkdir, rename, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { createTransport } from 'nodemailer';
import { Mistake } from './mistakes';
import { settings } from './settings';

interface Mail {
  to: string;
  subject: string;
  text: string;
}

/** The address doesn't exist, or gets no mail. */
export class AddressRefused extends Mistake {}

/** In milliseconds. New members wait for their mail to be sent, and many providers block the port without an answer. */
const connectionTimeout = 15_000;

export async function sendMail(mail: Mail): Promise<void> {
  if (!settings.mailServer) return keepMail(mail);
  try {
    await createTransport({ url: settings.mailServer, connectionTimeout }).sendMail({ from: settings.mailSender, ...mail });
  } catch (error) {
    const { message } = error as Error;
    if (isAboutAddress(error as SmtpError)) throw new AddressRefused(`The mail server refused a member's address: ${message}`);
    throw new Mistake(`The mail server refused our mail: ${message}. Check MAIL_SERVER.`);
  }
}

interface SmtpError {
  command?: string;
  responseCode?: number;
  response?: string;
}

/** Some servers also refuse every address until the sender has logged in. */
function isAboutAddress({ command, responseCode = 0, response = '' }: SmtpError): boolean {
  return command === 'RCPT TO' && responseCode >= 550 && !/\b5\.7\.|relay|authenti/i.test(response);
}

let kept = 0;

/** Without a mail server, mail is written to a folder, where the operator can read it. */
async function keepMail({ to, subject, text }: Mail): Promise<void> {
  kept += 1;
  // The counter keeps two mails to the same address apart.
  const file = join(settings.mailFolder, `${new Date().toISOString()} ${kept} ${to}`.replace(/[^\w.@+ -]/g, '-'));
  await mkdir(settings.mailFolder, { recursive: true });
  await writeFile(`${file}.part`, `To: ${to}\nSubject: ${subject}\n\n${text}\n`, { mode: 0o600 });
  // The file gets its final name only once it is complete, for programs that watch the folder.
  await rename(`${file}.part`, `${file}.txt`);
}
