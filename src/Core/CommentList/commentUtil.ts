// Turns reviews and comment trees into list rows, for the comment lists of a track (flat mode) and for the review page
// (nested mode). All of it is pure: inputs are never changed, and every call builds new rows.

import { flattenComments } from './flattenComments';
import { flattenCommentListData, flattenSectionReviews } from './flattenReviews';
import { insertCommentToComments } from './insertComment';

export * from './constants';

export default { flattenCommentListData, flattenSectionReviews, flattenComments, insertCommentToComments };
