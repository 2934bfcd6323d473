// Formats albums, tracks, users and numbers as texts for the listener.
//
// Some functions return several pieces of text. Render those inside a text of your own:
//
//     <LKText style={styles.line}>{BusinessUtils.formatCountNumber(count)}次收听</LKText>

import type { ReactElement, ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import { getColorByKey } from 'src/Core/contexts/MainColorContext';
import { AlbumType } from 'src/Core/Interface/iEntity';
import {
  albumAuthorString,
  albumUpdateString,
  formatUserInfoName,
  MACHINE_VOICE,
  type OtherInfo,
  otherInfoRuns,
  topicAlbumAuthorString,
} from './albumLines';
import CountRow, { type CountRowProps } from './CountRow';
import {
  getTheme,
  hexToRGBA,
  programGradientColors,
  programTitleColorForRecType,
  resolveColorInfo,
} from './colors';
import { type Count, countRuns, formatCountNumber3, numberToDisplayString, roundDown } from './counts';
import {
  averageAssignFixLength,
  calcHorizontalDisplayItemWidth,
  calcInsetBottomWithNotchedScreen,
} from './layout';
import type * as Reports from './reports';
import { numberRuns, renderRuns } from './textRuns';
import {
  formatDuration,
  formatTimeRelative,
  getTTSDurationFrom,
  msToHourMinuteStringBase,
  msToTimeString,
} from './times';
import { findTopicAlbumsWithContents } from './topicAlbums';

export { programGradientColors, programTitleColorForRecType, roundDown };

type AnyTextStyle = StyleProp<TextStyle>;
type ShownAlbum = AlbumInfo | null | undefined;

const regularDigits = { fontFamily: 'DIN-Regular' };
const mediumDigits = { fontFamily: 'DIN-Medium' };

function formatCountNumber(count: Count, unitStyle?: AnyTextStyle, asPieces?: true): ReactNode[];
function formatCountNumber(count: Count, unitStyle: AnyTextStyle, asPieces: false): string;
function formatCountNumber(count: Count, unitStyle?: AnyTextStyle, asPieces = true): ReactNode[] | string {
  const runs = countRuns(count, regularDigits, unitStyle);
  return asPieces ? renderRuns(runs) : runs.map(({ text }) => text).join('');
}

function formatCountNumber2(props: CountRowProps): ReactElement {
  return <CountRow {...props} />;
}

function formatTextWithNumber(text: string, digitStyle: AnyTextStyle = mediumDigits): ReactNode[] {
  return renderRuns(numberRuns(text, digitStyle));
}

function albumOtherInfoText(info: OtherInfo): ReactNode[] {
  return renderRuns(otherInfoRuns(info));
}

function albumAuthorComponent(albumInfo: ShownAlbum, style?: AnyTextStyle): ReactElement {
  return (
    <LKText numberOfLines={1} style={style}>
      {albumInfo?.type === AlbumType.TTS ? MACHINE_VOICE : albumInfo?.authorName}
    </LKText>
  );
}

function albumTrackCountComponent(albumInfo: ShownAlbum, style?: AnyTextStyle): ReactElement {
  const fontSize = StyleSheet.flatten(style)?.fontSize ?? 12;
  return (
    <LKText numberOfLines={1} style={style}>
      共<LKText style={[regularDigits, { fontSize }]}>{albumInfo?.trackCount ?? 0}</LKText>集
    </LKText>
  );
}

/** Converts a local file path to a URL that an image can load. */
function fixLocalImageUrl(path: string): string {
  return path.includes('://') ? path : `file://${path}`;
}

function isLocalImage(address: string): boolean {
  return !/https?:\/\//.test(address);
}

function removeTextWraps(text: string): string {
  return text.replace(/[\r\n]/g, '');
}

const BusinessUtils = {
  formatCountNumber,
  formatCountNumber2,
  formatCountNumber3,
  numberToDisplayString,
  formatTimeRelative,
  formatDuration,
  msToTimeString,
  msToHourMinuteStringBase,
  getTTSDurationFrom,
  formatTextWithNumber,
  albumAuthorString,
  topicAlbumAuthorString,
  albumAuthorComponent,
  albumTrackCountComponent,
  albumUpdateString,
  albumOtherInfoText,
  formatUserInfoName,
  hexToRGBA,
  programGradientColors,
  programTitleColorForRecType,
  resolveColorInfo,
  getColorByKey,
  getTheme,
  calcHorizontalDisplayItemWidth,
  calcInsetBottomWithNotchedScreen,
  averageAssignFixLength,
  findTopicAlbumsWithContents,
  fixLocalImageUrl,
  isLocalImage,
  removeTextWraps,
  // Loaded on the first report, because most screens do not report anything while they load.
  get writeItemOssLog(): typeof Reports.writeItemOssLog {
    return require('./reports').writeItemOssLog;
  },
  get writeSectionOssLog(): typeof Reports.writeSectionOssLog {
    return require('./reports').writeSectionOssLog;
  },
};

export default BusinessUtils;
