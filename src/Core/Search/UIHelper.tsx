import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import { FontWeightBold } from 'src/Core/Constant';
import { toText } from 'src/Core/utils/toText';
import { lowerCase, matches } from './highlight';

type Text = string | null | undefined;
type Tokens = readonly string[] | null | undefined;

interface HighlightOption {
  /**
   * Style of the whole line. With it each piece can be rendered alone in a row; without it the pieces belong inside a
   * text.
   */
  style?: StyleProp<TextStyle>;
  greedy?: boolean;
}

const highlight: TextStyle = { color: '#FF0F54', fontWeight: FontWeightBold };
const yielding: TextStyle = { flexShrink: 1 };

/** The text in pieces, those that match the search in the highlight colour. */
export function createHighlightComponentWithOption(
  text: Text,
  tokens: Tokens,
  keyword: Text,
  { style }: HighlightOption = {},
): ReactNode[] {
  const whole = toText(text);
  const pieces: ReactNode[] = [];
  const addPlain = (part: string) => {
    pieces.push(
      style ? (
        <LKText key={pieces.length} numberOfLines={1} style={[yielding, style]}>
          {part}
        </LKText>
      ) : (
        part
      ),
    );
  };
  let end = 0;
  for (const match of matches(whole, tokens ?? [], keyword ?? '')) {
    if (match.start > end) {
      addPlain(whole.slice(end, match.start));
    }
    pieces.push(
      <LKText key={pieces.length} style={[style, highlight]}>
        {whole.slice(match.start, match.end)}
      </LKText>,
    );
    end = match.end;
  }
  if (end < whole.length || end === 0) {
    addPlain(whole.slice(end));
  }
  return pieces;
}

export function createHighlightComponent(text: Text, tokens: Tokens, keyword: Text): ReactNode[] {
  return createHighlightComponentWithOption(text, tokens, keyword);
}

/** Whether the text has anything of the search in it. Every text but an empty one contains an empty keyword. */
export function containsHighlight(text: Text, tokens: Tokens, keyword: Text): boolean {
  if (!text) {
    return false;
  }
  const searched = lowerCase(toText(text));
  return [keyword ?? '', ...(tokens ?? [])].some((part) => searched.includes(lowerCase(part)));
}
