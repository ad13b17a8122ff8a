import { Mistake } from '../mistakes';
import { commands } from './commands';
import { textIn } from './details';
import { shownText } from './text';

const usageOf = (name: string) => [name, ...(commands[name]!.parameters ?? [])].join(' ');

function usages(names: string[]): string {
  const width = Math.max(...names.map((name) => usageOf(name).length));
  return names.map((name) => `  ${usageOf(name).padEnd(width)}  ${commands[name]!.does}`).join('\n');
}

const help = () => `npm run operator -- <command>

${usages(Object.keys(commands))}

For example: npm run operator -- news add "Summer party" party.txt party.jpg`;

/** Runs the operator's command and returns the text to print. */
export async function operate(words: string[]): Promise<string> {
  if (!words.length) return help();
  const alike = Object.keys(commands).filter((name) => name.split(' ')[0] === words[0]);
  if (!alike.length) throw new Mistake(`There is no command "${words[0]}". For a list, type: npm run operator`);
  const name = [words.slice(0, 2).join(' '), words[0]!].find((candidate) => alike.includes(candidate));
  const { parameters = [], run } = commands[name ?? alike[0]!]!;
  const given = words.slice(name?.split(' ').length);
  const needed = parameters.filter((parameter) => parameter.startsWith('<')).length;
  if (!name || given.length < needed || given.length > parameters.length) {
    throw new Mistake(`Usage:\n${usages(name?.includes(' ') ? [name] : alike)}`);
  }
  // An empty text often comes from a shell variable that isn't set. It must not count as left out: with an empty name of a picture,
  // "albums delete" would delete the whole album.
  given.forEach(textIn);
  return shownText(await run(...given));
}
