import { readAlbums } from '../data/albums';
import { BOOKS } from '../data/books';
import { readFan } from '../data/fans';
import { readPeople, SERVICE_ACCOUNT } from '../data/people';
import { PICTURES } from './addresses';
import { drawAvatar } from './avatar';
import { bindingOf } from './bindings';
import { drawCover, layoutOf, paint } from './cover';
import { BANNER, DRAWINGS, type Drawing } from './drawings';
import { ICONS } from './icons';

// Widths in pixels by the size mark in an address. Records contain "s".
const SIDES: Record<string, number> = { s: 600, t5: 180, t8: 360, t9: 900 };

interface Picture {
  viewBox: string;
  art: string;
  /** Width divided by height. */
  shape?: number;
}

/** Draws a landscape without text, for photos. The name of a photo can determine what it shows. */
function drawScene(name: string, shape: number): Picture {
  const binding = bindingOf(name);
  const [subject] = name.split('-');
  const drawing = subject in DRAWINGS ? (subject as Drawing) : layoutOf(name).drawing;
  const [width, height] = shape > 1 ? [80, 80 / shape] : [80 * shape, 80];
  const background = `<path fill="${binding.background}" d="M-20-20H120V120H-20Z"/>`;
  return {
    viewBox: `0 ${Math.max(0, 84 - height)} ${width} ${height}`,
    art: background + paint(DRAWINGS[drawing], binding),
    shape,
  };
}

const drawBanner = (name: string): Picture => ({
  viewBox: '0 0 150 100',
  art: paint(BANNER, bindingOf(name)),
  shape: 1.5,
});

/** Address that the app requests if a person has no background of their own. */
const DEFAULT_PROFILE_COVER = `${PICTURES}/app/image/default_user_backgruond_cover.png`;

const words = new Map<string, string>();
const names = new Map<string, string>();

function draw(kind: string, id: string): Picture | undefined {
  if (!words.size) {
    for (const album of readAlbums()) {
      words.set(album.id, album.cover);
    }
    for (const book of BOOKS) {
      words.set(book.id, book.title);
    }
    for (const person of [...readPeople(), SERVICE_ACCOUNT]) {
      names.set(String(person.vid), person.name);
    }
  }
  if (kind === 'cover' && words.has(id)) {
    return { viewBox: '0 0 100 100', art: drawCover(id, words.get(id) ?? '') };
  }
  const name = kind === 'avatar' && (names.get(id) ?? readFan(Number(id))?.name);
  if (name) {
    return drawAvatar(Number(id), name);
  }
  if (kind === 'icon' && Object.hasOwn(ICONS, id)) {
    return { viewBox: '0 0 28 28', art: ICONS[id] };
  }
  if (kind === 'background') {
    return drawBanner(id);
  }
  const [, width, height] = /-(\d+)x(\d+)$/.exec(id) ?? [];
  if (kind === 'photo' && width) {
    return drawScene(id, Number(width) / Number(height));
  }
  return undefined;
}

/**
 * Returns a picture of the world as a data address. Undefined for addresses of other servers and for pictures
 * that do not exist.
 */
export function drawPicture(url: string): string | undefined {
  if (!url.startsWith(`${PICTURES}/`)) {
    return undefined;
  }
  const [, kind, size, id] = /^\/(\w+)\/(s|t\d)_([\w-]+)\.\w+/.exec(url.slice(PICTURES.length)) ?? [];
  const picture = url === DEFAULT_PROFILE_COVER ? drawBanner('hills-profile') : kind && draw(kind, id);
  if (!picture) {
    return undefined;
  }
  const { viewBox, art, shape = 1 } = picture;
  const width = SIDES[size] ?? SIDES.t8;
  const height = Math.round(width / shape);
  return `data:image/svg+xml;base64,${btoa(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${viewBox}">${art}</svg>`,
  )}`;
}
