// Icons of the activities on the me tab, 28 x 28.

const drawing = (colour: string, tinted: string, lines: string) =>
  `<path d="${tinted}" fill="${colour}" opacity=".28"/>` +
  `<path d="${tinted}${lines}" fill="none" stroke="${colour}" stroke-width="1.7" stroke-linecap="round" stroke-linejoin="round"/>`;

/**
 * The keys are the names in icon addresses. The second argument is both filled faintly and
 * outlined, and the third is only outlined. It is appended to the second, so it must start with
 * its own M.
 */
export const ICONS: Record<string, string> = {
  hourglass: drawing(
    '#4C8A70',
    'M7.5 8.5H20.5L14 14Z',
    'M7.5 8.5V4H20.5V8.5M14 14L7.5 19.5V24H20.5V19.5ZM14 14V18.5',
  ),
  gift: drawing(
    '#B0587E',
    'M5.5 14H22.5V23H5.5Z',
    'M3.5 9H24.5V14H3.5ZM14 9V23M14 9C14 2 7 3 8.5 6.8C9.3 8.7 12 9 14 9C14 2 21 3 19.5 6.8C18.7 8.7 16 9 14 9',
  ),
  clock: drawing('#8A6BAE', 'M3.5 14a10.5 10.5 0 1 0 21 0a10.5 10.5 0 1 0-21 0Z', 'M14 8V14L18.5 16.5'),
};
