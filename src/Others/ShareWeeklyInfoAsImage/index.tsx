// The share picture with the viewer's listening data of the week. The event "SharePageAsImageReady" tells the
// host the size of the card. It is sent again each time the card changes.

import { useEffect, useState } from 'react';
import { AppRegistry } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import { type HostProps, readId } from 'src/Common/hostProps';
import type { User } from 'src/Common/NativeModelManager/records';
import { ModuleName } from 'src/Core/Constant';
import { albumShareLink, useReadyDelay } from 'src/Core/SharePicture';
import { cardHeight } from './figures';
import { useWeeklyInfo } from './useWeeklyInfo';
import WeeklyCard from './WeeklyCard';

export const moduleName = ModuleName.shareWeeklyInfoAsImage;

function ShareWeeklyInfoAsImage({ userInfo, ...props }: HostProps & { userInfo?: User | null }) {
  const rnAppId = readId(props.rnAppId);
  const info = useWeeklyInfo(rnAppId, userInfo);
  const [width, setWidth] = useState(0);
  const afterDelay = useReadyDelay();
  const { hints, longestAlbum, wallet } = info;
  // The data may arrive before the first layout, when the width is still 0.
  const isReady = info.isUserReady && info.isAlbumReady && width > 0;
  const height = cardHeight(longestAlbum !== undefined);

  useEffect(() => {
    if (isReady) {
      afterDelay(() =>
        BridgeManager.onJSEvent({
          rnAppId,
          moduleName,
          eventName: 'SharePageAsImageReady',
          data: { hints, albumId: longestAlbum?.albumId, weeklyListenSeconds: wallet?.weekListenSeconds },
          imageHeight: height,
          imageWidth: Math.floor(width),
        }),
      );
    }
  }, [isReady, height, width, hints, longestAlbum, wallet, rnAppId, afterDelay]);

  return (
    <WeeklyCard
      info={info}
      height={height}
      link={albumShareLink({
        albumId: longestAlbum?.albumId,
        from: 'weelyReportShare',
        senderVid: userInfo?.vid,
      })}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    />
  );
}

AppRegistry.registerComponent(moduleName, () => ShareWeeklyInfoAsImage);
