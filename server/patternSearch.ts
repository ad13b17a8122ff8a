import { Script } from 'node:vm';
import type { Regex_Search } from '../app/Gm_Profile_MCS/serverActions';
import type { Value } from '../app/runtime/record';
import { CallFailed } from '../app/runtime/serverCall';

type Search = Value<typeof Regex_Search.inputs>;
type Match = Value<typeof Regex_Search.outputs>;

const longestText = 10_000;
const longestPattern = 1000;
const patience = 50;

// Some patterns take years for a short text. Only in a context of its own can a search be stopped.
const search = new Script('new RegExp(Pattern, flags).exec(Text)');

/** The first match of a regular expression. `FirstIndex` counts from 0, and is -1 when nothing matches. */
export function searchPattern({ Text, Pattern, IgnoreCase, MultiLine, SingleLine }: Search): Match {
  if (Text.length > longestText || Pattern.length > longestPattern) throw new CallFailed('malformed', 'The text or the pattern is too long');
  const flags = (IgnoreCase ? 'i' : '') + (MultiLine ? 'm' : '') + (SingleLine ? 's' : '');
  try {
    const match: RegExpExecArray | null = search.runInNewContext({ Text, Pattern, flags }, { timeout: patience });
    return { Found: match !== null, PatternResult: match?.[0] ?? '', FirstIndex: match?.index ?? -1 };
  } catch (error) {
    throw new CallFailed('malformed', `The search failed: ${(error as Error).message}`);
  }
}
