// Templates of all entities that the host stores.
//
// Pass the plain ones to the host with template requests: they identify entities by the server's ids. Use the
// local ones for stored entities: they identify reviews, comments and track sketches by `_localId`, which
// these have from the moment they are written on the phone.

import { OVEntity, type Template } from 'src/Common/NativeModelManager/OVEntity';

interface Options {
  useExtra?: boolean;
  /** Distinguishes the template from others of the same entity. */
  as?: string;
}

function entity(
  name: string,
  idAttribute: string,
  relations: Record<string, Template> = {},
  { useExtra, as = name }: Options = {},
): OVEntity {
  return new OVEntity(name, relations, { idAttribute, _uuid: `public_${as}_1`, _useExtra: useExtra });
}

function reviewRelations(user: OVEntity, comment: OVEntity): Record<string, Template> {
  return {
    review: { author: user },
    reviewComment: { comments: [comment], hotComments: [comment], topComments: [comment] },
    reviewLike: { likes: [user] },
    _local_extra_data: { localComments: [comment] },
  };
}

export const userSchema = entity('user', 'vid');

export const subCommentSchema = entity(
  'comment',
  'commentId',
  { author: userSchema, replyUser: userSchema },
  { useExtra: true, as: 'subComment' },
);

export const commentSchema = entity(
  'comment',
  'commentId',
  { author: userSchema, replyUser: userSchema, subComments: [subCommentSchema] },
  { useExtra: true },
);

export const reviewSchema = entity('review', 'reviewId', reviewRelations(userSchema, commentSchema), {
  useExtra: true,
});

export const trackSketchSchema = entity('trackSketch', 'trackId', { roomInfo: { inviteUser: userSchema } });

export const userLocalSchema = entity('user', 'vid', {}, { as: 'userLocal' });

export const subCommentLocalSchema = entity(
  'comment',
  '_localId',
  { author: userLocalSchema, replyUser: userLocalSchema },
  { useExtra: true, as: 'subCommentLocal' },
);

export const commentLocalSchema = entity(
  'comment',
  '_localId',
  { author: userLocalSchema, replyUser: userLocalSchema, subComments: [subCommentLocalSchema] },
  { useExtra: true, as: 'commentLocal' },
);

export const reviewLocalSchema = entity(
  'review',
  '_localId',
  reviewRelations(userLocalSchema, commentLocalSchema),
  { useExtra: true, as: 'reviewLocal' },
);

export const trackSketchLocalSchema = entity(
  'trackSketch',
  '_localId',
  { roomInfo: { inviteUser: userLocalSchema } },
  { as: 'trackSketchLocal' },
);

export const albumInfoSchema = entity('albumInfo', 'albumId');
export const albumInfoExtraSchema = entity('albumInfoExtra', 'albumId');
export const trackInfoSchema = entity('trackInfo', 'trackId');
export const trackInfoExtraSchema = entity('trackInfoExtra', 'trackId');

export const albumSchema = entity('album', 'albumId', {
  trackList: [{ trackInfo: trackInfoSchema, trackInfoExtra: trackInfoExtraSchema }],
});

export const trackListSchema = entity('trackList', 'tracklistId');

/** Templates by entity name. Every root of a screen passes them to its `NativeModelProvider`. */
export const supportedTemplates = {
  review: reviewLocalSchema,
  comment: commentLocalSchema,
  user: userLocalSchema,
  trackSketch: trackSketchLocalSchema,
  album: albumSchema,
  albumInfo: albumInfoSchema,
  albumInfoExtra: albumInfoExtraSchema,
  trackInfo: trackInfoSchema,
  trackInfoExtra: trackInfoExtraSchema,
  trackList: trackListSchema,
};
