// A template says what one type of entity looks like: its name, the field that holds its id, and which of its fields
// hold other entities. Templates are plain data, for they also travel to the host as JSON, under these field names.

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

/** One entity, a list of one template that all items follow, or a record whose fields hold entities. */
export type Template = EntityTemplate | readonly Template[] | TemplateRecord;

interface Options {
  idAttribute: string;
  /** Names the template for the host. */
  _uuid?: string;
  /** The host keeps `_local_extra_data` for the entities of this template. */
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

/** Tells an entity template from a record of templates, also after a round trip through JSON. */
export function isEntityTemplate(template: Template): template is EntityTemplate {
  return typeof (template as EntityTemplate)._key === 'string';
}

export function isListTemplate(template: Template): template is readonly Template[] {
  return Array.isArray(template);
}
