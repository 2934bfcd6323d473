// The server's responses, one line per file. Each file exports an `Answers` table from path to function; a
// path may be in only one table. A response may change the world, and the change is saved.
//
// To add a path, also add a request to `sampleRequests.ts`. Tests use it to check that everything in the
// response exists. Declare the function's result as `Full<...>` of the screen's own type. Then a field that
// the screen reads and the response lacks is a type error.

export { albumEditAnswers } from './albumEdit';
export { albumPageAnswers } from './albumPages';
export { albumAnswers } from './albums';
export { applicationAnswers } from './applications';
export { audienceAnswers } from './audience';
export { bookAnswers } from './books';
export { catalogueAnswers } from './catalogue';
export { creatorAnswers } from './creator';
export { discoverAnswers } from './discover';
export { exploreAnswers } from './explore';
export { freeAlbumAnswers } from './freeAlbums';
export { historyAnswers } from './history';
export { messageAnswers } from './messages';
export { mineAnswers } from './mine';
export { peopleAnswers } from './people';
export { profileAnswers } from './profile';
export { recommendAnswers } from './recommend';
export { reviewAnswers } from './reviews';
export { searchAnswers } from './search';
export { singleFeedAnswers } from './singleFeed';
export { storeAnswers } from './store';
export { topicPageAnswers } from './topicPage';
export { topicServiceAnswers } from './topicService';
export { topListAnswers } from './topLists';
export { updateAnswers } from './updates';
export { walletAnswers } from './wallet';
export { weekReportAnswers } from './weekReport';
