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
import { isRecord } from '../copy';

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

/** Field that contains the server's id if the record itself does not. */
const innerIdPlaces: Record<string, string> = { review: 'review', trackSketch: 'trackInfo' };

/** The templates lack `targetSubComment`, the reply at which a screen opens, so it is added here. */
export const relationsOf = ({ _key, schema }: EntityTemplate): TemplateRecord =>
  _key === 'comment' ? { ...schema, targetSubComment: subCommentSchema } : schema;

export function templateFor(type: string): EntityTemplate {
  return known.get(type) ?? { _key: type, _idAttribute: 'id', schema: {} };
}

export function idText(value: unknown): string | undefined {
  return typeof value === 'number' || (typeof value === 'string' && value !== '') ? String(value) : undefined;
}

/** Returns the server's id of a record. */
export function remoteIdOf(record: Record<string, unknown>, template: EntityTemplate): string | undefined {
  const own = template._idAttribute === '_localId' ? undefined : template._idAttribute;
  const field = own ?? templateFor(template._key)._idAttribute;
  const inner = record[innerIdPlaces[template._key] ?? ''];
  return idText(record[field]) ?? (isRecord(inner) ? idText(inner[field]) : undefined);
}
