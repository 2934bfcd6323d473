/*
 * Fetches the tag options from the backend and keeps a copy in local storage. The request carries
 * no vid, but the stored copy has a key for each vid, so loading and saving must use the same one.
 */
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import LKStorage from 'src/Common/LKStorage';

export interface TagOption {
  category?: string;
  sub_categories?: (string | null)[] | null;
  /** 1: the section is empty. */
  spacer?: number;
}

export interface TagOptionsResponse {
  options?: (TagOption | null)[] | null;
}

const keyOf = (vid: Id) => `/track/tagoptions/${vid}`;

export const syncTagOptions = () => BridgeManager.getCGI<TagOptionsResponse | null>('/track/tagoptions');
export const loadTagOptions = (vid: Id) => LKStorage.getAnswer<TagOptionsResponse>(keyOf(vid));
export const saveTagOptions = (vid: Id, answer: TagOptionsResponse) =>
  LKStorage.setObject(keyOf(vid), answer);
