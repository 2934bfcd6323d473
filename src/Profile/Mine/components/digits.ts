import type { ReactNode } from 'react';
import BusinessUtils from 'src/Core/BusinessUtils';

/** The text with its digits in the given face; nothing for an absent or empty one. */
export const withDigits = (text: string | undefined, fontFamily = 'DIN-Regular'): ReactNode =>
  text ? BusinessUtils.formatTextWithNumber(String(text), { fontFamily }) : null;
