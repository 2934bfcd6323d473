import BridgeManager from 'src/Common/BridgeManager';
import type { CoverBoxInfo } from 'src/Common/components/AlbumCover/coverData';
import type { Id } from 'src/Common/hostRecords';
import LKStorage from 'src/Common/LKStorage';

export interface Chapter {
  uid?: Id;
  idx?: number;
  title?: string;
  /** Link to the chapter in the reading app. */
  scheme?: string;
}

export interface BookInfo {
  SimpleInfo?: {
    title?: string;
    author?: string;
    cover?: string;
    coverBoxInfo?: CoverBoxInfo | null;
    intro?: string;
    format?: string;
  } | null;
  /** Per mille. */
  rating?: number;
  /** Link to the book in the reading app. */
  scheme?: string;
}

export interface BookInfoData {
  bookId?: Id;
  bookInfo?: BookInfo | null;
  chapters?: (Chapter | null)[] | null;
  /** Number of people who will be notified of the album. */
  subscribeCount?: number;
  /** Not 0 if the viewer is one of them. */
  isSubScribe?: number;
}

const keyOf = (vid: Id, bookId: Id) => `lektra_bookinfo_${vid}_${bookId}`;

const api = {
  syncData: (bookId: Id) => BridgeManager.getCGI<BookInfoData | null>('/lektra/bookinfo', { bookId }),
  reportNotification: (albumId: Id) => BridgeManager.postCGI('/album/notfound', { albumId }),
  loadData: (vid: Id, bookId: Id) => LKStorage.getAnswer<BookInfoData>(keyOf(vid, bookId)),
  saveData: (vid: Id, bookId: Id, data: BookInfoData) => LKStorage.setObject(keyOf(vid, bookId), data),
};

export default api;
