/*
 * Turns answers into the state of the page. A main answer replaces the lists, and each of them is
 * normalized so that tracks are already joined with their author and album. Further pages and
 * status changes go through one helper that replaces a single list and leaves the others as the
 * same objects.
 */
import { ItemDataType } from 'src/Core/Interface/iEntity';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import {
  type CategoryState,
  type ChildList,
  IStoreTopListStyle,
  type JoinedTrack,
  ListType,
  type StoreTopListResponse,
  type topListChildState,
} from '../domain/records';
import {
  APPEND_LIST_DATA,
  REPLACE_MAIN_LIST_DATA,
  SET_LOAD_MORE_STATUS,
  SET_MAIN_LOADING_STATUS,
  type TopListAction,
} from './actionTypes';

export const makeCategoryState = (): CategoryState => ({
  title: '',
  subTitle: '',
  desc: '',
  synckey: 0,
  updateTime: 0,
  style: IStoreTopListStyle.Normal,
  data: [],
  users: [],
  albums: [],
  mainLoadingStatus: 'idle',
});

/**
 * The answer sends users and albums once, beside the lists, and tracks refer to them by id. A
 * track whose author or album is not found keeps its row, with that field undefined.
 */
const joinTracks = ({ trackList }: ChildList, { users, albums }: StoreTopListResponse): JoinedTrack[] =>
  withoutNulls(trackList).map(({ track, albumId, hints, utm, albumListenCount }) => ({
    trackInfo: track,
    albumId,
    userInfo: withoutNulls(users).find(({ vid }) => vid === (track?.authorVid ?? '')),
    albumInfo: withoutNulls(albums).find((album) => album.albumId === (albumId ?? '')),
    hints: hints ?? '',
    utm: utm ?? '',
    albumListenCount: albumListenCount ?? 0,
  }));

/**
 * Any kind other than album is handled as tracks: the raw `trackList` is emptied and the joined
 * rows take its place. The fields after the spread win over fields of the same name in the answer.
 */
const normalizeChild = (child: ChildList, answer: StoreTopListResponse): topListChildState =>
  child.dataType === ItemDataType.album
    ? { ...child, loadMoreStatus: 'idle', recommendTrackList: [] }
    : { ...child, loadMoreStatus: 'idle', trackList: [], recommendTrackList: joinTracks(child, answer) };

/** The changed fields of a list with a further page. Undefined if the page has neither albums nor tracks. */
function appended(child: topListChildState, answer: StoreTopListResponse) {
  // Only the first list of a further page is read.
  const [page] = withoutNulls(answer.data);
  // The position is the one from the newest page. If the page has no `listIdx`, the earlier value
  // is overwritten with undefined rather than kept.
  const cursor = { listIdx: page?.listIdx, hasMore: page?.hasMore };
  if (page?.dataType === ItemDataType.album) {
    return { ...cursor, albumList: [...withoutNulls(child.albumList), ...withoutNulls(page.albumList)] };
  }
  // Joined with the users and albums of the page's own answer, since those of the first answer
  // need not contain them.
  if (page?.dataType === ItemDataType.track) {
    return { ...cursor, recommendTrackList: [...child.recommendTrackList, ...joinTracks(page, answer)] };
  }
  // Without a change the caller leaves the state alone, including `loadMoreStatus`.
  // `fetchLoadMore` therefore checks the kind of the page before it dispatches the append.
  return undefined;
}

function changeChild(
  state: CategoryState,
  childKey: string | undefined,
  changeOf: (child: topListChildState) => Partial<topListChildState> | undefined,
): CategoryState {
  const child = state.data.find(({ id }) => id === childKey);
  const change = child && changeOf(child);
  // Compares objects rather than ids, so if two lists share an id only the first one changes. An
  // unknown key returns the same state object.
  return change
    ? { ...state, data: state.data.map((other) => (other === child ? { ...child, ...change } : other)) }
    : state;
}

export default function reducers(state = makeCategoryState(), action: TopListAction): CategoryState {
  switch (action.type) {
    case SET_MAIN_LOADING_STATUS:
      return { ...state, mainLoadingStatus: action.payload.mainLoadingStatus };
    case REPLACE_MAIN_LIST_DATA: {
      const { data: answer, mainLoadingStatus } = action.payload;
      const { listType } = answer;
      // A field that the answer lacks, such as `title`, keeps its earlier value. `listType` is the
      // exception: it is set explicitly, so an answer without one clears it. The lists are rebuilt
      // from the new answer and all start as "idle", which drops further pages loaded before.
      return {
        ...state,
        ...answer,
        listType,
        data: withoutNulls(answer.data).map((child) => normalizeChild(child, answer)),
        originData: listType === ListType.overview || listType === ListType.tags ? answer : undefined,
        mainLoadingStatus,
      };
    }
    case SET_LOAD_MORE_STATUS: {
      const { childKey, loadMoreStatus } = action.payload;
      return changeChild(state, childKey, () => ({ loadMoreStatus }));
    }
    case APPEND_LIST_DATA: {
      const { childKey, data, loadMoreStatus } = action.payload;
      return changeChild(state, childKey, (child) => {
        const change = appended(child, data);
        return change && { ...change, loadMoreStatus };
      });
    }
    default:
      return state;
  }
}
