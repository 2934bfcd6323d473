// Decodes telemetry reports for reading: fields and enum values get their names. Fields set to 0 or to an
// empty text are shown; fields that were not set are missing.

import { Root, util } from 'protobufjs/light';
import schema from './reports.generated.json';

export interface Report {
  [field: string]: string | number | Report;
}

/** A 64-bit integer, as protobufjs returns it. */
interface LongNumber {
  toNumber(): number;
  toString(): string;
}

type Decoded = string | number | LongNumber | { [field: string]: Decoded };

const root = Root.fromJSON(schema);

function readable(value: Decoded): string | number | Report {
  if (typeof value !== 'object') {
    return value;
  }
  if (typeof value.toNumber === 'function') {
    const number = value.toNumber();
    // Rounding would change a long id.
    return Number.isSafeInteger(number) ? number : value.toString();
  }
  return Object.fromEntries(Object.entries(value).map(([field, part]) => [field, readable(part)]));
}

/**
 * Decodes a report that `writeOSSLog` was given. The log id names the message: "ov_goto_report" is an
 * `OvGotoReport`. Throws if the log id is unknown or the content does not match.
 */
export function decodeReport(logId: string, content: string): Report {
  const name = logId.replace(/(?:^|_)([a-z])/g, (_, letter: string) => letter.toUpperCase());
  const type = root.lookupType(`com.corvanta.lkbus.pb.${name}`);
  const bytes = new Uint8Array(util.base64.length(content));
  util.base64.decode(content, bytes, 0);
  return readable(type.toObject(type.decode(bytes), { enums: String })) as Report;
}
