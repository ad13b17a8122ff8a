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

const transport = settings.mailServer ? createTransport(settings.mailServer) : undefined;

export async function sendMail(mail: Mail): Promise<void> {
  if (!transport) return keepMail(mail);
  try {
    await transport.sendMail({ from: settings.mailSender, ...mail });
  } catch (error) {
    throw new Mistake(`The mail server takes no mail from us: ${(error as Error).message}. See MAIL_SERVER.`);
  }
}

let kept = 0;

/** Without a mail server, whoever runs this one reads the mail in a folder. */
async function keepMail({ to, subject, text }: Mail): Promise<void> {
  kept += 1;
  // Two mails to one address in the same moment are two files.
  const file = join(settings.mailFolder, `${new Date().toISOString()} ${kept} ${to}`.replace(/[^\w.@+ -]/g, '-'));
  await mkdir(settings.mailFolder, { recursive: true });
  await writeFile(`${file}.part`, `To: ${to}\nSubject: ${subject}\n\n${text}\n`, { mode: 0o600 });
  // Whoever watches the folder sees no mail that is still being written.
  await rename(`${file}.part`, `${file}.txt`);
}
