/** Paper-cut pictures of 100 x 100. $g, $s, $m, $l, $a and $i stand for the binding's colours. */
export const DRAWINGS = {
  hills:
    '<circle cx="34" cy="38" r="15" fill="$a"/><path d="M0 59C16 49 32 52 48 57S80 64 100 55V100H0Z" fill="$m"/><path d="M0 73C20 66 36 75 54 71S84 65 100 70V100H0Z" fill="$s" opacity=".5"/><path d="M0 87C22 81 42 90 64 85S90 82 100 84V100H0Z" fill="$s"/>',
  sea: '<path d="M15 60A19 19 0 0 1 53 60Z" fill="$a"/><path d="M0 60H100V100H0Z" fill="$s"/><path d="M17 66H52M20 73H46M25 80H45M27 87H40M31 94H38" stroke="$a" stroke-width="2.4" stroke-linecap="round"/>',
  window:
    '<path d="M0 78H100V100H0Z" fill="$s"/><path d="M17 78H53L69 100H27Z" fill="$a" opacity=".4"/><path d="M17 20H53V64H17Z" fill="$a"/><path d="M35 20V64M17 38H53" stroke="$g" stroke-width="2.4"/><path d="M13 65H57" stroke="$m" stroke-width="3"/>',
  arches:
    '<path d="M6 100V53A32 32 0 0 1 70 53V100Z" fill="$m"/><path d="M15 100V56A23 23 0 0 1 61 56V100Z" fill="$s"/><path d="M24 100V59A14 14 0 0 1 52 59V100Z" fill="$a"/>',
  grooves:
    '<g fill="none" stroke="$m" stroke-width="9"><circle cx="8" cy="100" r="82"/><circle cx="8" cy="100" r="63"/></g><circle cx="8" cy="100" r="48" fill="$s"/><circle cx="8" cy="100" r="17" fill="$a"/>',
  sprig:
    '<path d="M20 78A17 17 0 0 1 46 70A17 17 0 0 1 20 78M27 56A17 17 0 0 1 53 47A17 17 0 0 1 27 56M36 35A17 17 0 0 1 60 25A17 17 0 0 1 36 35" fill="$m"/><path d="M17 90A17 17 0 0 1 1 66A17 17 0 0 1 17 90M23 67A17 17 0 0 1 9 42A17 17 0 0 1 23 67M31 45A17 17 0 0 1 20 20A17 17 0 0 1 31 45" fill="$s"/><path d="M42 25A14 14 0 0 1 44 4A14 14 0 0 1 42 25" fill="$a"/><path d="M16 100C18 70 28 48 42 25" fill="none" stroke="$l" stroke-width="1.3"/>',
  steps:
    '<circle cx="31" cy="28" r="11" fill="$a"/><path d="M0 46H17V55H34V64H50V73H67V82H84V91H100V100H0Z" fill="$s"/><path d="M0 46H17V55H34V64H50V73H67V82H84V91H100" fill="none" stroke="$m" stroke-width="2.6"/>',
  rain: '<path d="M7 0V32M12 8V24M17 0V46M22 14V38M27 0V22M32 20V56M37 2V30M42 12V50M47 0V26M52 16V42M57 0V34M62 10V28" stroke="$m" stroke-width="1.4" stroke-linecap="round"/><path d="M0 74H100V100H0Z" fill="$s"/><ellipse cx="36" cy="86" rx="25" ry="5" fill="$m"/><ellipse cx="36" cy="86" rx="15" ry="3" fill="$a"/>',
  lamp: '<path d="M27 38L5 88H67L45 38Z" fill="$a" opacity=".36"/><path d="M36 0V26" stroke="$l" stroke-width="1.2"/><path d="M22 38A14 14 0 0 1 50 38Z" fill="$l"/><path d="M0 88H100V100H0Z" fill="$s"/><ellipse cx="36" cy="88" rx="31" ry="4" fill="$a"/>',
  spines:
    '<path d="M8 34H18V86H8Z" fill="$a"/><path d="M19 28H26V86H19ZM51 44H57V86H51Z" fill="$m"/><path d="M27 42H36V86H27ZM58 32H66V86H58Z" fill="$s"/><path d="M37 36H42V86H37Z" fill="$l"/><path d="M43 30H50V86H43Z" fill="$a"/><path d="M0 86H100V100H0Z" fill="$s"/>',
  moon: '<circle cx="40" cy="62" r="27" fill="$a"/><circle cx="31" cy="54" r="27" fill="$s"/>',
  road: '<circle cx="25" cy="39" r="8" fill="$l"/><path d="M0 56H100V100H0Z" fill="$s"/><path d="M36 56C20 64 66 70 52 80C44 88 20 92 12 100H62C76 92 84 86 78 78C72 70 34 64 39 56Z" fill="$a"/>',
} as const;

/**
 * The union follows the keys above, so a new drawing extends it and a misspelt name in CROPS does
 * not compile. Covers choose by the remainder of a hash over the number of drawings, in the order
 * of the keys: with twelve, 25 gives 1, the sea; with a thirteenth it would give 12, the last.
 * Adding, removing or moving a drawing therefore changes the covers of existing albums. A key is
 * also the word before the first hyphen in the name of a photo that asks for this drawing. Keep
 * the subject on the left, because the title takes the right side, and covers with a title on the
 * left mirror the picture.
 */
export type Drawing = keyof typeof DRAWINGS;

/**
 * Background of a profile, 150 x 100. The page covers its lower half with a card and its top with the bars,
 * so the sun and the hills are in between.
 */
export const BANNER =
  '<path d="M0 0H150V100H0Z" fill="$s"/><circle cx="112" cy="39" r="8" fill="$a"/><path d="M0 42C18 33 34 35 54 41S96 49 116 45S140 39 150 38V100H0Z" fill="$g"/><path d="M0 50C22 44 44 52 72 50S124 46 150 52V100H0Z" fill="$m"/><path d="M0 74C30 66 52 78 84 73S132 68 150 71V100H0Z" fill="$g"/>';

/** Head and shoulders, without hair. */
export const FIGURE =
  '<circle cx="64" cy="38" r="31" fill="$m"/><path d="M42 56H58V78H42Z" fill="#CFAE93"/><path d="M12 112C12 84 30 75 50 75S88 84 88 112Z" fill="$a"/><ellipse cx="50" cy="46" rx="15.5" ry="19" fill="#EBD3BC"/>';

/**
 * Path data only: drawAvatar wraps it in a path and chooses the fill, the ink for the three light
 * bindings and the shade for the others. The coordinates fit the face in FIGURE, whose top is at
 * 46 - 19 = 27, and the hair is painted after it, so it covers the forehead. The third style has a
 * second shape, a circle of radius 8 around (50, 16), which forms a bun above the head. The style
 * is the remainder of a hash over the length of this list: 6 gives 2, the bun, but with a fifth
 * entry it would give 1, so a longer list changes existing portraits.
 */
export const HAIR = [
  'M31 50C28 24 40 20 51 20S73 26 69 50C67 40 60 38 56 31C44 38 34 38 31 50Z',
  'M29 72C24 30 36 19 50 19S76 30 71 72H62C68 52 65 40 57 33C43 39 33 46 38 72Z',
  'M33 44C30 24 40 21 50 21S70 24 67 44C64 36 58 33 50 33S36 36 33 44ZM42 16a8 8 0 1 0 16 0a8 8 0 1 0-16 0Z',
  'M32 42C28 22 42 19 52 20S72 26 68 42C66 34 60 34 50 34S34 34 32 42Z',
];

/** The parts of drawings that are used as avatars. */
export const CROPS: [Drawing, string][] = [
  ['hills', '0 14 68 68'],
  ['sea', '0 26 68 68'],
  ['road', '4 24 76 76'],
  ['moon', '-7 15 86 86'],
  ['arches', '1 24 74 74'],
  ['sprig', '0 8 76 76'],
];
