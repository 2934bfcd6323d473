// Where a page can be shared to, and what the host is handed for each target.

import { Platform } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import { logFailure } from 'src/Core/utils/async';

export enum VisibleItemType {
  /** A friend in Mivo. */
  Mivo = 0,
  /** The Vimmel feed. */
  Vimmel = 1,
  WeiBo = 2,
  /** The phone's own share sheet. */
  MoreOthers = 3,
}

/** The kind of content for the phone's own share sheet. */
export enum ShareOtherType {
  Image_Png = 0,
  Text_Plain = 1,
}

export interface ShareData {
  title: string;
  abstract: string;
  webpageUrl: string;
  thumbUrl: string;
  /** Replaces the title on WeiBo. */
  weiboTitle?: string;
  shareOtherType?: ShareOtherType;
}

/** Milliseconds to wait before the system share sheet, which cannot open until the panel has closed. */
const OTHER_SHEET_AFTER = 1000;

function shareToOthers(shareData: ShareData): void {
  const { title, abstract, webpageUrl, shareOtherType } = shareData;
  const asText = Platform.OS === 'android' && shareOtherType === ShareOtherType.Text_Plain;
  const content = asText ? { title, abstract, webpageUrl } : shareData;
  setTimeout(() => logFailure(BridgeManager.shareOtherWebpage(content), '[SharePanel]'), OTHER_SHEET_AFTER);
}

export function share(target: VisibleItemType, shareData: ShareData): void {
  const { title, weiboTitle, webpageUrl, thumbUrl } = shareData;
  switch (target) {
    case VisibleItemType.Mivo:
      logFailure(BridgeManager.shareMivoWebpage({ ...shareData, scene: 0 }), '[SharePanel]');
      break;
    case VisibleItemType.Vimmel:
      logFailure(BridgeManager.shareMivoWebpage({ ...shareData, scene: 1 }), '[SharePanel]');
      break;
    case VisibleItemType.WeiBo: {
      const content = { title: weiboTitle || title, abstract: '', webpageUrl, thumbUrl };
      logFailure(BridgeManager.shareWeiboWebpage(content), '[SharePanel]');
      break;
    }
    case VisibleItemType.MoreOthers:
      shareToOthers(shareData);
  }
}
