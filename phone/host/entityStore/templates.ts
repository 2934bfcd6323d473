// Templates say where in a record entities stand. Screens hand them over with requests and reads; functions do not
// travel, so what arrives are the plain fields of the screens' entity schemas.

export interface EntityTemplate {
  /** Entity name: the type under which the store keeps it. */
  _key: string;
  /** The field with its id; `_localId` in the templates with which screens read. */
  _idAttribute?: string;
  /** Which of its fields hold entities. */
  schema?: TemplateRecord;
}

export interface TemplateRecord {
  [field: string]: Template;
}

export type Template = EntityTemplate | Template[] | TemplateRecord;

export function isEntityTemplate(template: Template): template is EntityTemplate {
  return typeof (template as EntityTemplate)._key === 'string';
}

function entity(name: string, id: string, schema: TemplateRecord = {}): EntityTemplate {
  return { _key: name, _idAttribute: id, schema };
}

const user = entity('user', 'vid');
const people = { author: user, replyUser: user };
const comment = entity('comment', 'commentId', {
  ...people,
  subComments: [entity('comment', 'commentId', people)],
});

/** How the host itself reads the entities it knows, where nobody hands it a template. */
export const knownTemplates: Record<string, EntityTemplate> = {
  user,
  comment,
  review: entity('review', 'reviewId', {
    review: { author: user },
    reviewComment: { comments: [comment], hotComments: [comment], topComments: [comment] },
    reviewLike: { likes: [user] },
    _local_extra_data: { localComments: [comment] },
  }),
  trackSketch: entity('trackSketch', 'trackId', { roomInfo: { inviteUser: user } }),
  album: entity('album', 'albumId', {
    trackList: [
      { trackInfo: entity('trackInfo', 'trackId'), trackInfoExtra: entity('trackInfoExtra', 'trackId') },
    ],
  }),
  albumInfo: entity('albumInfo', 'albumId'),
  albumInfoExtra: entity('albumInfoExtra', 'albumId'),
  trackInfo: entity('trackInfo', 'trackId'),
  trackInfoExtra: entity('trackInfoExtra', 'trackId'),
  trackList: entity('trackList', 'tracklistId'),
};

export function templateFor(type: string): EntityTemplate {
  return knownTemplates[type] ?? entity(type, 'id');
}
