// The share picture of a track, an album, the viewer's own podcast or a text excerpt. The host captures it.

import { useEffect, useState } from 'react';
import { AppRegistry } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import { readFlag, readId } from 'src/Common/hostProps';
import { useHostEvent } from 'src/Common/useHostEvent';
import { ModuleName } from 'src/Core/Constant';
import { useReadyDelay } from 'src/Core/SharePicture';
import { contentTypeOf, type ShareAlbumProps } from './content';
import { AlbumPicture, PassagePicture, TrackPicture } from './pictures';

export const moduleName = ModuleName.shareAlbumAsImage;

const pictures = new Map([
  ['album', AlbumPicture],
  ['mypodcast', AlbumPicture],
  ['track', TrackPicture],
  ['text', PassagePicture],
]);

/** Resolves with the path of the downloaded picture, or with undefined after a failure. */
async function loadPicture(address: string): Promise<string | undefined> {
  try {
    return address ? await BridgeManager.loadImage(address) : undefined;
  } catch (error) {
    console.log('Share-Image loadImage error', error);
  }
}

/** Loads the pictures, then tells the host to capture the screen. Returns the path or URL of the avatar. */
function useReadyEvent(props: ShareAlbumProps): string {
  const rnAppId = readId(props.rnAppId);
  const type = contentTypeOf(props);
  const albumId = props.albumInfo && (props.albumInfo.albumId ?? '');
  const cover = props.albumInfo?.cover ?? '';
  const avatarAddress = props.userInfo?.avatar ?? '';
  const [avatar, setAvatar] = useState(avatarAddress);
  const [mountTime] = useState(Date.now);
  const afterDelay = useReadyDelay();

  useEffect(() => {
    if (albumId === undefined) {
      return;
    }
    const start = Date.now();
    const avatarLoad = loadPicture(avatarAddress).then((file) => setAvatar(file || avatarAddress));
    Promise.all([avatarLoad, loadPicture(cover)]).then(() => {
      console.log(`Share-Image ${type} loadCost ${Date.now() - start}`);
      afterDelay(() => {
        console.log(`Share-Image ${type} totalCost ${Date.now() - mountTime}`);
        BridgeManager.onJSEvent({
          rnAppId,
          moduleName,
          eventName: 'ShareAlbumAsImageReady',
          data: { albumId },
        });
      });
    });
  }, [albumId, avatarAddress, type, cover, rnAppId, mountTime, afterDelay]);

  return avatar;
}

function ShareAlbumAsImage(props: ShareAlbumProps) {
  // Not `useNativeChangedEvent`, because it would lay out all other screens for the width of this picture.
  const [darkMode, setDarkMode] = useState(readFlag(props.darkMode));
  useHostEvent('ThemeChanged', (event) => setDarkMode(readFlag(event.darkMode)));
  const avatar = useReadyEvent(props);

  const Picture = pictures.get(contentTypeOf(props));
  if (!Picture) {
    console.log('share content type', props.contentType);
  }
  return Picture && props.albumInfo ? <Picture shared={props} darkMode={darkMode} avatar={avatar} /> : null;
}

AppRegistry.registerComponent(moduleName, () => ShareAlbumAsImage);
