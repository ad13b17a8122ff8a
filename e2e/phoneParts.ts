import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import packageDescription from '../package.json' with { type: 'json' };

/** A plug-in, as the shell describes it to the page. */
interface PhonePart {
  name: string;
  methods: { name: string; rtype: 'promise' | 'callback' }[];
}

const sourceOf = (packageName: string) => join('node_modules', packageName, 'android/src/main');

/**
 * The plug-ins that a shell built from this project would have, read from the Android sources of their packages. That way, the
 * simulated phone can do no more than a real one.
 */
export const phoneParts = (): PhonePart[] => Object.keys(packageDescription.dependencies).map(sourceOf).filter(existsSync).map(partIn);

function partIn(folder: string): PhonePart {
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((file) => /\.(java|kt)$/.test(file));
  const source = files.map((file) => readFileSync(join(folder, file), 'utf8')).join('\n');
  const [, name = ''] = source.match(/@CapacitorPlugin\(\s*name = "(\w+)"/) ?? [];
  const own = [...source.matchAll(/@PluginMethod[^{]*?(?:void|fun) (\w+)\(/g)].map(([, method]) => ({ name: method!, rtype: 'promise' as const }));
  return { name, methods: [{ name: 'addListener', rtype: 'callback' }, { name: 'removeListener', rtype: 'promise' }, ...own] };
}

/** Functions that current browsers have but the oldest supported phones lack: iOS 16.4, and version 111 of Android's web view. */
export const lackingFunctions = [
  'AbortSignal.any',
  'Array.fromAsync',
  'Document.prototype.startViewTransition',
  'Iterator.prototype.filter',
  'Iterator.prototype.find',
  'Iterator.prototype.map',
  'Iterator.prototype.some',
  'Iterator.prototype.toArray',
  'Map.groupBy',
  'Object.groupBy',
  'Promise.try',
  'Promise.withResolvers',
  'RegExp.escape',
  'Response.json',
  'Set.prototype.difference',
  'Set.prototype.intersection',
  'Set.prototype.isSubsetOf',
  'Set.prototype.union',
  'URL.canParse',
  'Element.prototype.checkVisibility',
  'URL.parse',
  'Uint8Array.fromBase64',
  'Uint8Array.prototype.toBase64',
  'requestIdleCallback',
];
