import { commands, type Row } from './operatorCommands';
import { Mistake } from './operatorFiles';

const usageOf = (name: string) => [name, ...(commands[name]!.parameters ?? [])].join(' ');

/** The commands that begin with a word, or all of them. */
function help(word = ''): string {
  const asked = Object.keys(commands).filter((name) => name.split(' ')[0] === word);
  const lines = (asked.length ? asked : Object.keys(commands)).map((name) => `  ${usageOf(name).padEnd(56)}${commands[name]!.does}`);
  return ['npm run operator -- <command>', '', ...lines, '', `For example: npm run operator -- news add "Summer party" party.txt party.jpg`].join('\n');
}

/** Members write some of these texts: nothing in them may steer the terminal. */
const lineOf = (row: Row) =>
  Object.values(row)
    .map((value) => String(value).replace(/\p{Cc}+/gu, ' '))
    .join(' | ');

async function operate(words: string[]): Promise<string> {
  if (!words.length) return help();
  const name = [words.slice(0, 2).join(' '), words[0]!].find((candidate) => Object.hasOwn(commands, candidate));
  const { parameters = [], run } = commands[name ?? ''] ?? {};
  const given = words.slice(name?.split(' ').length);
  const needed = parameters.filter((parameter) => parameter.startsWith('<')).length;
  if (!run || given.length < needed || given.length > parameters.length) throw new Mistake(help(words[0]));
  return (await run(...given)).map(lineOf).join('\n') || 'There is none.';
}

try {
  console.log(await operate(process.argv.slice(2)));
} catch (error) {
  if (!(error instanceof Mistake)) throw error;
  console.error(error.message);
  process.exitCode = 1;
}
