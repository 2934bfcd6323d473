import type { ReactNode } from 'react';
import BusinessUtils from 'src/Core/BusinessUtils';

/** Shows the digits of a text in the given font. Null if there is no text. */
export const withDigits = (text: string | undefined, fontFamily = 'DIN-Regular'): ReactNode =>
  text ? BusinessUtils.formatTextWithNumber(String(text), { fontFamily }) : null;
