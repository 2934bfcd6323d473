/*
 * Answers the request for a book that listeners can wait for, with its details, its chapters and
 * the number of people waiting. The book's own data is fixed, and the list of those waiting comes
 * from the state.
 */
import type { BookInfoData } from 'src/Others/UnreleasedAlbumPage/api/api';
import { coverUrl } from '../pictures/addresses';
import { coverBoxInfo } from '../pictures/bindings';
import type { Answers, Full } from '../requestContext';
import { findBook, waitingFor } from '../world/books';

export const bookAnswers: Answers = {
  '/lektra/bookinfo'({ state, viewer, text }): Full<BookInfoData> {
    const book = findBook(text('bookId'));
    // Without `linked`, all chapters can be opened. With `linked` at 2 of 5 chapters, the first
    // two get a link and the other three an empty one.
    const { id, title, author, intro, format, rating, chapters, linked = chapters.length } = book;
    const waiting = waitingFor(state, book);
    const scheme = `lektra://reading?bookId=${id}`;
    // The count adds the viewers waiting in the state to the book's fixed number.
    return {
      bookId: id,
      bookInfo: {
        SimpleInfo: { title, author, intro, format, cover: coverUrl(id), coverBoxInfo: coverBoxInfo(id) },
        rating,
        scheme,
      },
      chapters: chapters.map((name, i) => ({
        uid: i + 1,
        idx: i + 1,
        title: name,
        scheme: i < linked ? `${scheme}&chapter=${i + 1}` : '',
      })),
      subscribeCount: book.waiting + waiting.length,
      isSubScribe: Number(waiting.includes(viewer)),
    };
  },
};
