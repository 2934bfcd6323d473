/*
 * Shows a square tile with the current cover, or with an upload hint if there is none, and opens
 * the host's image picker on a tap. The chosen path goes to the parent through `onCoverChange` and
 * comes back as `cover`; the component keeps no copy. Each choice is also handed over as a
 * promise, so that the parent can wait for a picture that is still on its way.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { newestAnswer } from 'src/Core/utils/async';

interface Props {
  /** A local path or a URL. Empty if there is no cover. */
  cover: string;
  /**
   * Applied after the tile's own style, so it can override it.
   */
  style?: StyleProp<ViewStyle>;
  onCoverChange(path: string): void;
  /** Receives a promise for each choice. It resolves after `onCoverChange`, or when nothing has been chosen. */
  onPick(pick: Promise<unknown>): void;
}

export default function CoverImageSelector({ cover, style, onCoverChange, onPick }: Props) {
  const styles = useEStyleSheetFix(sheet);
  // Passed as an initialiser, so it is called on the first render and the same object serves all
  // later choices. A new one for each render could not compare a choice with an earlier one.
  const [picks] = useState(newestAnswer);
  const selectCover = () => {
    // Must be taken before the picker opens, because it belongs to this choice. It is asked again
    // when the path arrives, and a path that fails the check is dropped.
    const isNewest = picks.begin();
    // The parent gets the promise after both handlers. An empty path changes nothing, and a
    // failing picker is logged, so neither makes the parent's waiting fail.
    onPick(
      BridgeManager.pickImages({ maskType: 0 }).then(
        (path) => path && isNewest() && onCoverChange(path),
        (error) => console.log('[ApplyPodcast] error selectCover: ', error),
      ),
    );
  };
  return (
    <CustomTouchable
      accessibilityRole="button"
      accessibilityLabel={cover ? '更换音频号封面' : '上传音频号封面'}
      style={[styles.tile, style]}
      activeOpacity={1}
      onPress={selectCover}
    >
      {cover ? (
        <>
          <LKImage
            source={{ uri: BusinessUtils.fixLocalImageUrl(cover) }}
            imageKey={cover}
            style={styles.cover}
          />
          <View style={styles.mask} />
          <LKImage
            source={require('assets/icon_signin_camera.png')}
            imageKey="whiteCamera"
            style={styles.camera}
          />
        </>
      ) : (
        <>
          <LKImage
            source={require('assets/icon_apply_camera.png')}
            imageKey="camera"
            style={[styles.camera, styles.tinted]}
          />
          <LKText style={styles.hint}>上传音频号封面</LKText>
        </>
      )}
    </CustomTouchable>
  );
}

/**
 * Shared by the tile and the picture, which must have the same size for the picture to fill the
 * tile.
 */
const SIDE = 100;

/**
 * `cover` and `mask` are positioned absolutely and take no part in the layout, so the camera icon
 * stays centred with or without a picture. The order of the elements puts the mask over the
 * picture and the icon over both.
 */
const sheet = EStyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    width: SIDE,
    height: SIDE,
    overflow: 'hidden',
    borderRadius: 12,
    backgroundColor: BaseColorsFunc(Colour.card),
  },
  cover: { position: 'absolute', width: SIDE, height: SIDE },
  mask: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.12)' },
  camera: { width: 24, height: 24 },
  tinted: { tintColor: BaseColorsFunc(Colour.title) },
  hint: { marginTop: 8, fontSize: 12, lineHeight: 17, color: BaseColorsFunc(Colour.reviewer) },
});
