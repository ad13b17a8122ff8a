import { inFront } from './layers';

/**
 * In milliseconds. Gives screen readers time to notice a new element before its text changes, and keeps a closing sheet from taking
 * the announcement with it.
 */
const breath = 150;
const heardAfter = 5000;

const voices = new WeakMap<Element, Element>();

/** Kept apart from the page's own text, so that a search in the page doesn't find the sentence twice. */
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

/** Announces something to screen readers. */
export async function announce(sentence: string): Promise<void> {
  await pause(breath);
  const voice = voiceIn(inFront());
  await pause(breath);
  const words = document.createElement('p');
  words.textContent = sentence;
  voice.append(words);
  await pause(heardAfter);
  words.remove();
}

/** Announces a sentence after a delay. Returns a function that cancels it. */
export function announceAfter(milliseconds: number, sentence: string): () => void {
  const timer = setTimeout(announce, milliseconds, sentence);
  return () => clearTimeout(timer);
}
