/*
 * Gathers the rating list's requests; its first page passes no count, whereas the album page asks
 * for three.
 */
import CommApi from 'src/Core/Network/CommApi';
import albumApi from 'src/Player/common/api/albumApi';

export default {
  getAlbumReviewList: (albumId: string, synckey: number, lastRank = 0) =>
    albumApi.getAlbumReviewListWithCount(albumId, synckey, lastRank),
  loadMoreAlbumReviewList: albumApi.loadMoreAlbumReviewList,
  getAlbumInfo: (albumId: string) => CommApi.syncAlbumInfo({ albumId }),
};
