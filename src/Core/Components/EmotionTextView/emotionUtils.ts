// Emoticons are codes in a text: a name that the host knows, in square brackets. Other text in brackets is
// left as it is.

import BridgeManager from 'src/Common/BridgeManager';

/** Picture URLs by name. */
type EmotionMap = Readonly<Record<string, string>>;

/** `patterns` has one entry for each code, in the order of `map`. */
export type EmotionInfos = readonly [patterns: readonly RegExp[], map: EmotionMap];

let cached: EmotionInfos | undefined;

/** The emoticons, or undefined if they have not been loaded. */
export const cachedEmotionInfos = (): EmotionInfos | undefined => cached;

const escaped = (name: string) => name.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&');

/**
 * Loads the emoticons from the host, and caches them once it succeeds. Rejects if the call fails or the host
 * has none.
 */
export async function loadEmotionInfos(): Promise<EmotionInfos> {
  if (cached) {
    return cached;
  }
  const map = await BridgeManager.allEmoticonInfos().catch((error) => {
    console.log('load emotion info error', error);
    throw error;
  });
  const names = Object.keys(map ?? {});
  if (names.length === 0) {
    throw new Error('no emotion');
  }
  cached = [names.map((name) => new RegExp(`\\[${escaped(name)}\\]`)), map];
  return cached;
}

const link = /[Hh][Tt][Tt][Pp][Ss]?:\/\/[-A-Za-z0-9+&@#/%?=~_|!:,.;]*[-A-Za-z0-9+&@#/%=~_|]/;

interface Find {
  text: string;
  start: number;
  end: number;
  isLink: boolean;
}

/** Finds the emoticon codes in a text, and optionally its URLs, from left to right. */
export function findInText(text: string, patterns: readonly RegExp[], withLinks = false): Find[] {
  const searched = [...(text.includes('[') ? patterns : []), ...(withLinks ? [link] : [])];
  if (searched.length === 0) {
    return [];
  }
  const scanner = new RegExp(searched.map(({ source }) => source).join('|'), 'g');
  return Array.from(text.matchAll(scanner), ({ 0: found, index }) => ({
    text: found,
    start: index,
    end: index + found.length,
    isLink: !found.startsWith('['),
  }));
}

/**
 * Splits a text into emoticon codes and single UTF-16 code units. Rejects if the emoticons cannot be loaded.
 */
export async function splitEmotionText(text: string): Promise<string[]> {
  const [patterns] = await loadEmotionInfos();
  const units: string[] = [];
  let at = 0;
  const addUntil = (end: number) => {
    for (; at < end; at += 1) {
      units.push(text[at]);
    }
  };
  for (const code of findInText(text, patterns)) {
    addUntil(code.start);
    units.push(code.text);
    at = code.end;
  }
  addUntil(text.length);
  return units;
}
