// Templates with which the host itself reads entities. They match the screens' templates for responses.

import type { EntityTemplate, TemplateRecord } from 'src/Common/NativeModelManager/OVEntity';
import {
  albumInfoExtraSchema,
  albumInfoSchema,
  albumSchema,
  commentSchema,
  reviewSchema,
  subCommentSchema,
  trackInfoExtraSchema,
  trackInfoSchema,
  trackListSchema,
  trackSketchSchema,
  userSchema,
} from 'src/Core/dataSchema';

const known = new Map<string, EntityTemplate>(
  [
    userSchema,
    commentSchema,
    reviewSchema,
    trackSketchSchema,
    albumSchema,
    albumInfoSchema,
    albumInfoExtraSchema,
    trackInfoSchema,
    trackInfoExtraSchema,
    trackListSchema,
  ].map((template) => [template._key, template]),
);

/** The templates lack `targetSubComment`, the reply at which a screen opens, so it is added here. */
export const relationsOf = ({ _key, schema }: EntityTemplate): TemplateRecord =>
  _key === 'comment' ? { ...schema, targetSubComment: subCommentSchema } : schema;

export function templateFor(type: string): EntityTemplate {
  return known.get(type) ?? { _key: type, _idAttribute: 'id', schema: {} };
}
