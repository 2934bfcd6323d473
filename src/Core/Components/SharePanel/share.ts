// Targets for sharing a page, and the data that the host gets for each.

import { Platform } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import { logFailure } from 'src/Core/utils/async';

export enum VisibleItemType {
  /** To a friend in Mivo. */
  Mivo = 0,
  /** To the Vimmel feed. */
  Vimmel = 1,
  WeiBo = 2,
  /** Opens the system share sheet. */
  MoreOthers = 3,
}

/** Type of content for the system share sheet. */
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

/**
 * Milliseconds to wait before opening the system share sheet, which cannot open until the panel has closed.
 */
const SYSTEM_SHEET_DELAY = 1000;

function shareToOthers(shareData: ShareData): void {
  const { title, abstract, webpageUrl, shareOtherType } = shareData;
  const asText = Platform.OS === 'android' && shareOtherType === ShareOtherType.Text_Plain;
  const content = asText ? { title, abstract, webpageUrl } : shareData;
  setTimeout(() => logFailure(BridgeManager.shareOtherWebpage(content), '[SharePanel]'), SYSTEM_SHEET_DELAY);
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
