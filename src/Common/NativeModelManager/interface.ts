/**
 * Tags the actions dispatched to the entity cache, and names some entity types.
 */
export enum NativeModelActionType {
  SET_TEMPLATES = 'SET_TEMPLATES',
  MODEL_UPDATE = 'MODEL_UPDATE',
  SET_ITEM = 'SET_ITEM',
  BATCH_SET_ITEM = 'BATCH_SET_ITEM',
  DELETE_ITEM = 'DELETE_ITEM',
}

/**
 * `as const` keeps each value's literal type instead of `string`.
 */
export const ExistingModelName = {
  albumInfo: 'albumInfo',
  review: 'review',
  comment: 'comment',
  user: 'user',
  trackSketch: 'trackSketch',
} as const;
