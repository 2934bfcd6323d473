// The phone's emoticons, by the name that stands for them in square brackets. Each is an SVG path of 24 x 24
// for eyes and mouth.

const FACES: Record<string, string> = {
  微笑: 'M8 9v2M16 9v2M7 15q5 4 10 0',
  大笑: 'M6 10l3-2M18 10l-3-2M7 13q5 9 10 0z',
  偷笑: 'M7 9q1.5-2 3 0M14 9q1.5-2 3 0M9 15q3 2 6 0',
  流泪: 'M7 9h3M14 9h3M8 12v5M16 12v5M9 17q3-3 6 0',
  惊讶: 'M8 8v2M16 8v2M12 14a2 2 0 1 0 .1 0',
  困: 'M6 10q2 2 4 0M14 10q2 2 4 0M10 16h4',
  生气: 'M6 7l4 2M18 7l-4 2M8 17q4-4 8 0',
  思考: 'M8 9v2M14 8l3 1M9 16l6-1',
};

function picture(strokes: string): string {
  const line = `fill="none" stroke="#4B2C21" stroke-width="1.8" stroke-linecap="round" stroke-linejoin="round"`;
  const face = `<circle cx="12" cy="12" r="11" fill="#EBB44F"/><path d="${strokes}" ${line}/>`;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="72" height="72" viewBox="0 0 24 24">${face}</svg>`;
  return `data:image/svg+xml,${encodeURIComponent(svg)}`;
}

export const emoticonMethods = {
  allEmoticonInfos: () =>
    Object.fromEntries(Object.entries(FACES).map(([name, strokes]) => [name, picture(strokes)])),
};
