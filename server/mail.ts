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
    throw new Mistake(`The mail server refused our mail: ${(error as Error).message}. Check MAIL_SERVER.`);
  }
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
