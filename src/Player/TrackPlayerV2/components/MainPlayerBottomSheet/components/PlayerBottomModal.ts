export { CommentFooterHeight } from 'src/Player/common/TrackComments/sizes';
