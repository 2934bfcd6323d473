/*
 * Gives an id its colours: the hash of the id picks one row of a fixed table, so the same id gets
 * the same binding in pictures and in records. Drawings use the six named colours, while
 * coverBoxInfo reports the tones of the same row.
 */
import { hash } from '../random';

/** The twelve cloth bindings of sample covers, and the colours that the app reads from such a cover. */
const TABLE = `
#293F67 #192846 #48648E #E7DDC8 #E39851 #E7DDC8 #172641 #303D55 #4C6EAC #7487A8 #DAE5F9
#2C5041 #16352A #527964 #E7E2CB #D7A85B #E7E2CB #022F20 #254537 #1A8260 #66917E #D3EBE0
#70252C #48141B #A14B48 #EEDFCE #E2B57C #EEDFCE #3D1A1C #523334 #A35357 #A57979 #F8DDDD
#A96C35 #763F1D #D4A96A #F7EFE0 #4B2C21 #F7EFE0 #3A1F06 #4F3824 #9A5E26 #9F7F65 #F4E0D1
#BC442C #82251A #DB7648 #F8EFE0 #3F221E #F8EFE0 #3D1B14 #52342E #A25645 #A57A71 #F8DED8
#5E4837 #3E2C20 #8A735B #EDE4D2 #D7885A #EDE4D2 #3A1F07 #4F3725 #9B5E28 #A07F65 #F4E0D1
#D2E1E7 #7E9DB0 #AEC5D1 #FCFAF6 #D05F43 #1C2F46 #0B2B35 #29414A #327890 #6B8C99 #D5E8F0
#EDE5D6 #C0A689 #DBCBB5 #FCFAF6 #C35141 #402E25 #30240D #463C29 #856A35 #92846A #ECE4D4
#D9B3AF #AD7573 #E7CEC6 #FBF6F0 #743742 #4F272E #3D1B18 #523431 #A3544F #A57A75 #F8DDDB
#463150 #2C1D35 #795675 #EEDED2 #E5A880 #EEDED2 #301E39 #46364E #855B99 #937D9E #ECDFF3
#4F7F92 #275368 #86B0BB #F6F4E9 #EACE8C #F6F4E9 #002C3B #21424F #007A9C #628E9F #D0E9F4
#2A2520 #191511 #534C44 #EBE4D6 #D7583F #EBE4D6 #2E241B #443B33 #806A55 #908479 #EAE3DC
`;

export interface Binding {
  background: string;
  shade: string;
  mist: string;
  light: string;
  accent: string;
  ink: string;
  /** Colours of the cover's record from dark to light: "2/8", "3/4", "6/8", "6/4" and "9/2". */
  tones: string[];
}

export const BINDINGS: Binding[] = TABLE.trim()
  .split('\n')
  .map((line) => {
    // The order of the columns matters: six named colours, then five tones from dark to light,
    // which coverBoxInfo takes apart by position.
    const [background, shade, mist, light, accent, ink, ...tones] = line.split(' ');
    return { background, shade, mist, light, accent, ink, tones };
  });

/**
 * The remainder depends on the number of rows, so adding or removing one gives many ids other
 * colours.
 */
export const bindingOf = (id: string): Binding => BINDINGS[hash(id) % BINDINGS.length];

const BASE83 = '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz#$%*+,-.:;=?@[]^_{|}~';

/** Returns the shortest possible BlurHash: a single colour. */
function blurhash(hex: string): string {
  // Writes the 24-bit colour as four base-83 digits, which suffice because 83^4 exceeds 2^24.
  // #293F67 is 2703207, with the digits 4, 60, 32 and 63, so the result is 004yW$. The leading
  // zeros stand for one component and no detail.
  let value = Number.parseInt(hex.slice(1), 16);
  let digits = '';
  for (let i = 0; i < 4; i++) {
    digits = BASE83[value % 83] + digits;
    value = Math.floor(value / 83);
  }
  return `00${digits}`;
}

/** Returns the colours of an album's cover, as its record contains them. */
export function coverBoxInfo(albumId: string) {
  const { background, tones } = bindingOf(albumId);
  const [dark, dusk, strong, soft, pale] = tones;
  // Nine keys share five tones, so for example both keys that start with 2 get the darkest.
  const byKey = {
    '2/8': dark,
    '2/6': dark,
    '3/4': dusk,
    '3/6': dusk,
    '3/8': dusk,
    '6/8': strong,
    '6/6': strong,
    '6/4': soft,
    '9/2': pale,
  };
  return {
    colors: Object.entries(byKey).map(([key, hex]) => ({ key, hex })),
    blurhash: blurhash(background),
    dominate_color: { hex: background },
  };
}
