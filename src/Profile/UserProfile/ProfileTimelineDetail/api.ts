/*
 * Fetches pages of a user's reviews for an album from the server, and stores and loads a timeline
 * record per key. The hook of this folder saves the first page here and shows it at the next visit
 * until the server has answered.
 */
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import LKStorage from 'src/Common/LKStorage';
import type { Review } from 'src/Common/NativeModelManager/records';
import { reviewSchema } from 'src/Core/dataSchema';
import { logFailure } from 'src/Core/utils/async';

export interface TimelineRecord {
  reviews?: Review[];
  hasMore?: boolean | number;
  /** The `reviewId`s of deleted reviews. */
  delReviews?: string[];
}

/**
 * Used for the request and again when the hook selects the current records, so both see the same
 * structure.
 */
export const timelineDetailListTemplate = { reviews: [reviewSchema] };

/** The `type` of the review list for everything that a user has done on an album. */
const USER_ON_ALBUM = 7;

const storageKey = (key: string) => `/TimelineDetailListKey/v0_${key}`;

export const loadTimelineDetailList = (key: string) => LKStorage.getAnswer<TimelineRecord>(storageKey(key));

export const saveTimelineDetailList = (key: string, record: TimelineRecord) =>
  logFailure(LKStorage.setObject(storageKey(key), record), '[TimelineDetail] saving failed');

/**
 * A `lastRank` of 0 asks for the first page. For a later page, pass the rank of the last row that
 * is shown.
 */
export const fetchTimelineDetailList = (query: { userVid: Id; albumId: string; lastRank: number }) =>
  BridgeManager.templateGet<TimelineRecord | null>(
    '/review/list',
    { ...query, type: USER_ON_ALBUM, synckey: 0, count: 14 },
    timelineDetailListTemplate,
    { sync: false },
  );
