import { inFront } from './layers';

/** In milliseconds. A screen reader learns of the place before something is said there, and a sheet that closes takes nothing with it. */
const breath = 150;
const heardAfter = 5000;

const voices = new WeakMap<Element, Element>();

/** Lies apart from the page's own text, so that nobody who looks for a sentence there finds it twice. */
function voiceIn(front: Element): Element {
  const known = voices.get(front);
  if (known) return known;
  const place = document.createElement('div');
  place.className = 'visually-hidden';
  const voice = document.createElement('div');
  voice.ariaLive = 'polite';
  place.attachShadow({ mode: 'closed' }).append(voice);
  front.append(place);
  voices.set(front, voice);
  return voice;
}

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** Tells those who do not see the screen what has happened on it. */
export async function say(sentence: string): Promise<void> {
  await pause(breath);
  const voice = voiceIn(inFront());
  await pause(breath);
  const words = document.createElement('p');
  words.textContent = sentence;
  voice.append(words);
  await pause(heardAfter);
  words.remove();
}

/** Says it unless the wait ends before. Gives the way to end it. */
export function sayAfter(milliseconds: number, sentence: string): () => void {
  const timer = setTimeout(say, milliseconds, sentence);
  return () => clearTimeout(timer);
}
