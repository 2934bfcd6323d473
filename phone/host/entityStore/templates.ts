// How the host itself reads the entities it knows, where nobody hands it a template: by the server's ids, as the screens'
// own templates for server answers say.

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

/** The reply that a screen was opened at is stored as a comment too, although no template names it. */
export const relationsOf = ({ _key, schema }: EntityTemplate): TemplateRecord =>
  _key === 'comment' ? { ...schema, targetSubComment: subCommentSchema } : schema;

export function templateFor(type: string): EntityTemplate {
  return known.get(type) ?? { _key: type, _idAttribute: 'id', schema: {} };
}
