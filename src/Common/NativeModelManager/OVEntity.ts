// A template describes a type of entity: its name, its id field, and which of its fields contain other
// entities. Templates are plain data with fixed field names, because the host gets them as JSON.

export interface EntityTemplate {
  _key: string;
  _idAttribute: string;
  schema: TemplateRecord;
  _uuid?: string;
  _useExtra?: boolean;
}

export interface TemplateRecord {
  [field: string]: Template;
}

/** Describes an entity, a list (an array with the template of its items), or a record with entities in it. */
export type Template = EntityTemplate | readonly Template[] | TemplateRecord;

interface Options {
  idAttribute: string;
  /** The host's name for this template. */
  _uuid?: string;
  /** The host stores `_local_extra_data` with these entities. */
  _useExtra?: boolean;
}

export class OVEntity implements EntityTemplate {
  _key: string;
  _idAttribute: string;
  schema: TemplateRecord;
  _uuid?: string;
  _useExtra?: boolean;

  constructor(name: string, relations: TemplateRecord, { idAttribute, _uuid, _useExtra }: Options) {
    this._key = name;
    this._idAttribute = idAttribute;
    this.schema = relations;
    if (_uuid) {
      this._uuid = _uuid;
    }
    if (_useExtra) {
      this._useExtra = true;
    }
  }
}

/** Distinguishes an entity template from a record of templates. Also works for templates parsed from JSON. */
export function isEntityTemplate(template: Template): template is EntityTemplate {
  return typeof (template as EntityTemplate)._key === 'string';
}

export function isListTemplate(template: Template): template is readonly Template[] {
  return Array.isArray(template);
}
