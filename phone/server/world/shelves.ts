// Groups the catalogue by form, and within a form by theme.

import type { AlbumFacts, Form } from '../data/albums';
import { availableAlbums } from './selection';
import type { State } from './state';

export const FORM_NAMES: Record<Form, string> = {
  novel: '小说',
  book: '经典',
  podcast: '播客',
  radio: '电台',
};

export interface Shelf {
  /** A form or a theme. */
  key: string;
  /** "全部" for a whole form. */
  name: string;
  form: Form;
  albums: AlbumFacts[];
}

const isForm = (key: string): key is Form => Object.hasOwn(FORM_NAMES, key);

/** A theme belongs to the form of most of its albums. */
function formOf(albums: AlbumFacts[]): Form {
  const count = (form: Form) => albums.filter((album) => album.form === form).length;
  return albums.map(({ form }) => form).reduce((most, form) => (count(form) > count(most) ? form : most));
}

export function findShelf(state: State, key: string): Shelf | undefined {
  const albums = availableAlbums(state).filter((album) => album.form === key || album.theme === key);
  if (isForm(key)) {
    return { key, name: '全部', form: key, albums };
  }
  return albums.length ? { key, name: key, form: formOf(albums), albums } : undefined;
}

/** Returns the shelf of the whole form, then those of its themes, largest first. */
export function shelvesOf(state: State, form: Form): Shelf[] {
  const themes = new Set(availableAlbums(state).map(({ theme }) => theme));
  const [whole, ...parts] = [form, ...themes]
    .flatMap((key) => findShelf(state, key) ?? [])
    .filter((shelf) => shelf.form === form);
  return [whole, ...parts.sort((a, b) => b.albums.length - a.albums.length)];
}
