// One line for each file of answers. Such a file exports an `Answers` table, from path to function; a path may stand in
// one table only. An answer may change the world, under any method: the change is saved.
// Each path also gets a row in `sampleRequests.ts`: tests check that whatever the answer names or links to exists.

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
