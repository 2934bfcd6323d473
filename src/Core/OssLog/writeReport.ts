// All telemetry reports are sent here: encoded as protobuf, then as Base64, and passed to the host with their
// log id. There is no response and no retry.

import { util, Writer } from 'protobufjs/minimal';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { App, type com } from 'src/Core/protos/reports';
import { nowInSeconds } from 'src/Core/utils/clock';

type BaseMsg = com.corvanta.lkbus.pb.BaseMsg.$Properties;

export interface Identity {
  /** The viewer's id. It may be a string that is too long for a number. */
  vid?: Id;
  appVersion?: string;
}

/** The fields that a caller may pass: any of the message's own. Text fields also accept numbers. */
export type Given<Message> = {
  [Field in Exclude<keyof Message, 'baseLog' | '$unknowns'>]?: Message[Field] extends
    | string
    | null
    | undefined
    ? string | number | null
    : Message[Field];
};

interface MessageType<Message> {
  encode(message: Message, writer?: Writer): Writer;
}

/** The first field of every report. Undefined values are not written. */
export function BaseLog({ id, vid, appVersion }: Identity & { id?: string }): BaseMsg {
  return {
    id,
    clienttime: nowInSeconds(),
    appversion: appVersion,
    vid: vid as number,
    app: App.rn,
  };
}

export function Base64Format(bytes: Uint8Array): string {
  return util.base64.encode(bytes, 0, bytes.length);
}

const wholeNumber = (value: number | string): number | string =>
  typeof value !== 'string' || /^-?\d+$/.test(value) ? value : Number(value) || 0;

/** Accepts numbers for text fields, and decimal texts for number fields. */
class ReportWriter extends Writer {
  string(value: string | number): this {
    return super.string(String(value)) as this;
  }
  int64(value: number | string): this {
    return super.int64(wholeNumber(value)) as this;
  }
  uint64(value: number | string): this {
    return super.uint64(wholeNumber(value)) as this;
  }
}

/**
 * Returns the given values, with the default for each value that is absent, 0 or empty. Every field needs a
 * default.
 */
export function withDefaults<Fields extends object>(defaults: Required<Fields>, given: Fields): Fields {
  const fields: Fields = { ...defaults };
  for (const name of Object.keys(defaults) as (keyof Fields)[]) {
    fields[name] = given[name] || defaults[name];
  }
  return fields;
}

export function writeReport<Message extends { baseLog?: BaseMsg | null }>(
  logId: string,
  type: MessageType<Message>,
  identity: Identity,
  fields: Given<Message>,
): void {
  const message = { ...fields, baseLog: BaseLog({ ...identity, id: logId }) } as unknown as Message;
  const bytes = type.encode(message, new ReportWriter()).finish();
  BridgeManager.writeOSSLog(logId, Base64Format(bytes));
}
