/*
 * Stacks absolutely positioned layers to turn an album cover into a page background. The square
 * and the tint are derived first, and are memoised on the size and on the main colour. Android
 * hands the blur, mask colour and blurhash to one cover component, while other platforms build the
 * same look from a cover, a blurhash preview and an effect view. Until the album is there, a
 * placeholder shows the tint, the grey and the gradient without a cover.
 */
import { memo, useMemo } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import LinearGradient from 'react-native-linear-gradient';
import AlbumCover, { type CoverData } from 'src/Common/components/AlbumCover/AlbumCover';
import OVAlbumCoverWithBlur from 'src/Common/components/EffectView/OVAlbumCoverWithBlur';
import OVVisualEffectView from 'src/Common/components/EffectView/OVVisualEffectView';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { useMainColor } from 'src/Core/contexts/MainColorContext';
import BlurHashBackgroundView from '../BlurHashBackgroundView';
import PlaceholderView, { type AnimatedViewStyle } from '../Placeholder';
import { squareOver, tintFor } from './backdrop';

/** Colours at the top and at the bottom. */
type Shade = [string, string];

export interface AlbumBlurBackgroundViewProps {
  style?: AnimatedViewStyle;
  /** Size in points of the area to fill. */
  width: number;
  height: number;
  /** Absent while the album loads. The background is then grey. */
  albumInfo?: AlbumInfo | null;
  /** Gradient that darkens the background towards the bottom. */
  shades?: Record<'white' | 'dark', Shade>;
}

const PAGE_SHADES: Record<'white' | 'dark', Shade> = {
  white: ['rgba(0, 0, 0, 0.1)', 'rgba(0, 0, 0, 0.3)'],
  dark: ['rgba(0, 0, 0, 0.3)', 'rgba(0, 0, 0, 0.6)'],
};

/**
 * Lies over the background in every state, and is also the mask or effect colour when there is no
 * tint.
 */
const GREY = 'rgba(85, 85, 85, 0.5)';

/** An album's cover as a background: blurred, tinted with its main colour, and darker towards the bottom. */
function AlbumBlurBackgroundView(props: AlbumBlurBackgroundViewProps) {
  const { style, width, height, albumInfo, shades = PAGE_SHADES } = props;
  const darkMode = useTheme() === 'dark';
  const mainColour = useMainColor('2/8', 0.3);
  const tint = useMemo(() => tintFor(mainColour), [mainColour]);
  // The square is as large as the longer side, so a square cover fills the area without being
  // stretched. An area of 375 by 812 gets a square of 812 that starts at -218.5.
  const square = useMemo(() => squareOver(width, height), [width, height]);

  const blursItself = Platform.OS === 'android';
  const cover: CoverData = {
    albumId: albumInfo?.albumId,
    coverUrl: albumInfo?.cover,
    coverType: 'small',
    coverSize: square.width,
    coverBoxInfo: albumInfo?.coverBoxInfo,
    hideShadow: true,
  };
  const blurhash = albumInfo?.coverBoxInfo?.blurhash;
  // The zIndex sets the stacking: cover 4, blurhash preview 5, tint and grey 6, effect view 7,
  // gradient 8. Off Android the grey therefore lies beneath the effect view.
  const over = (zIndex: number, backgroundColor?: string) => [
    styles.layer,
    square,
    { zIndex, backgroundColor },
  ];
  const grey = <View style={over(6, GREY)} />;
  const shade = <LinearGradient style={over(8)} colors={shades[darkMode ? 'dark' : 'white']} />;
  return (
    <PlaceholderView
      style={style}
      color="#999"
      isReady={albumInfo != null}
      placeholderComponent={
        <>
          <View style={over(6, tint)} />
          {grey}
          {shade}
        </>
      }
    >
      {albumInfo && blursItself && (
        <>
          <OVAlbumCoverWithBlur
            darkMode={darkMode}
            style={over(4)}
            coverData={{ ...cover, maskColor: tint ?? GREY, blurhash, blurhashAlpha: 1, punch: 0 }}
          />
          <View style={over(6, tint)} />
        </>
      )}
      {albumInfo && !blursItself && (
        <>
          <AlbumCover darkMode={darkMode} style={over(4)} albumInfo={albumInfo} coverData={cover} />
          <BlurHashBackgroundView style={styles.preview} width={width} height={height} blurhash={blurhash} />
          <OVVisualEffectView style={over(7)} effectStyle={1} effectForegroundColor={tint ?? GREY} />
        </>
      )}
      {albumInfo && grey}
      {albumInfo && shade}
    </PlaceholderView>
  );
}

/**
 * The memo compares props by reference, so a `style` or `shades` object created anew on each
 * render of the parent defeats it.
 */
export default memo(AlbumBlurBackgroundView);

const styles = StyleSheet.create({
  layer: { position: 'absolute' },
  preview: { position: 'absolute', left: 0, top: 0, zIndex: 5, opacity: 0.5 },
});
