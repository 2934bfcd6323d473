// Telemetry reports as a person reads them: fields and enum values by name. What was set to 0 or to nothing shows so,
// what was not set is missing.

import { Root, util } from 'protobufjs/light';
import schema from './reports.generated.json';

export interface Report {
  [field: string]: string | number | Report;
}

/** A whole number as the library reads it, with room for 64 bits. */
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
    // Rounded, a long id would name someone else.
    return Number.isSafeInteger(number) ? number : value.toString();
  }
  return Object.fromEntries(Object.entries(value).map(([field, part]) => [field, readable(part)]));
}

/**
 * The report that `writeOSSLog` was given: "ov_goto_report" is an `OvGotoReport`. Throws when the log id is unknown or
 * the content is no such report.
 */
export function decodeReport(logId: string, content: string): Report {
  const name = logId.replace(/(?:^|_)([a-z])/g, (_, letter: string) => letter.toUpperCase());
  const type = root.lookupType(`com.corvanta.lkbus.pb.${name}`);
  const bytes = new Uint8Array(util.base64.length(content));
  util.base64.decode(content, bytes, 0);
  return readable(type.toObject(type.decode(bytes), { enums: String })) as Report;
}
