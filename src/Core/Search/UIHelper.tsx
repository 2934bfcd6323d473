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
   * Style of the whole line. With a style, the pieces can be rendered in a row. Without one, they must be
   * rendered inside a text component.
   */
  style?: StyleProp<TextStyle>;
  greedy?: boolean;
}

const highlight: TextStyle = { color: '#FF0F54', fontWeight: FontWeightBold };
const shrinking: TextStyle = { flexShrink: 1 };

/** Splits the text into pieces and highlights those that match the search. */
export function createHighlightComponentWithOption(
  text: Text,
  tokens: Tokens,
  keyword: Text,
  { style }: HighlightOption = {},
): ReactNode[] {
  const fullText = toText(text);
  const pieces: ReactNode[] = [];
  const addPlain = (part: string) => {
    pieces.push(
      style ? (
        <LKText key={pieces.length} numberOfLines={1} style={[shrinking, style]}>
          {part}
        </LKText>
      ) : (
        part
      ),
    );
  };
  let end = 0;
  for (const match of matches(fullText, tokens ?? [], keyword ?? '')) {
    if (match.start > end) {
      addPlain(fullText.slice(end, match.start));
    }
    pieces.push(
      <LKText key={pieces.length} style={[style, highlight]}>
        {fullText.slice(match.start, match.end)}
      </LKText>,
    );
    end = match.end;
  }
  if (end < fullText.length || end === 0) {
    addPlain(fullText.slice(end));
  }
  return pieces;
}

export function createHighlightComponent(text: Text, tokens: Tokens, keyword: Text): ReactNode[] {
  return createHighlightComponentWithOption(text, tokens, keyword);
}

/**
 * Whether the text contains the keyword or a token. An empty keyword matches every text except an empty one.
 */
export function containsHighlight(text: Text, tokens: Tokens, keyword: Text): boolean {
  if (!text) {
    return false;
  }
  const searched = lowerCase(toText(text));
  return [keyword ?? '', ...(tokens ?? [])].some((part) => searched.includes(lowerCase(part)));
}
