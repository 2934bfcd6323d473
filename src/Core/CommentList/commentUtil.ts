// Converts reviews and comment trees to list rows, for the comment lists of a track (flat mode) and for the
// review page (nested mode). All functions are pure and return new rows on every call.

import { flattenComments } from './flattenComments';
import { flattenCommentListData, flattenSectionReviews } from './flattenReviews';
import { insertCommentToComments } from './insertComment';

export * from './constants';

export default { flattenCommentListData, flattenSectionReviews, flattenComments, insertCommentToComments };
