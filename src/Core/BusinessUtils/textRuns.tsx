// Texts with several styles. Render the parts inside a text component, whose style they inherit.

import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';

export interface TextRun {
  text: string;
  style?: StyleProp<TextStyle>;
}

export function renderRuns(runs: readonly TextRun[]): ReactNode[] {
  return runs.map(({ text, style }, index) =>
    style ? (
      // biome-ignore lint/suspicious/noArrayIndexKey: runs are identified by position.
      <LKText key={index} style={style}>
        {text}
      </LKText>
    ) : (
      text
    ),
  );
}

const chinese = /[\u4E00-\u9FA5]/;

/** Applies the style to the digits and slashes of a Chinese text, or to the whole of any other text. */
export function numberRuns(text: string, digitStyle: StyleProp<TextStyle>): TextRun[] {
  if (!chinese.test(text)) {
    return [{ text, style: digitStyle }];
  }
  return text
    .split(/([\d/]+)/)
    .map((part, index) => (index % 2 === 1 ? { text: part, style: digitStyle } : { text: part }))
    .filter((run) => run.text !== '');
}
