/*
 * Narrows the shared album api to four functions for this page, with fetchAlbumEntity offered as
 * fetchAlbumInfo.
 */
import albumApi from 'src/Player/common/api/albumApi';

const albumDetailApi = {
  getAlbumReviewListWithCount: albumApi.getAlbumReviewListWithCount,
  loadMoreAlbumReviewList: albumApi.loadMoreAlbumReviewList,
  fetchAlbumInfo: albumApi.fetchAlbumEntity,
  fetchTrackEntity: albumApi.fetchTrackEntity,
};

export default albumDetailApi;
