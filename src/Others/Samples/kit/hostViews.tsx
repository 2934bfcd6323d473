/*
 * Shows the components under OV names, and ShadowView, with fixed data. Most samples put their
 * views into a wrapping row through the row helper; the refresh sample builds a small page
 * instead, since it needs something to scroll. Theme colours are looked up at render, so they
 * follow the flag passed in.
 */
import type { ReactNode } from 'react';
import { Platform, ScrollView, StyleSheet, View } from 'react-native';
import OVAlbumDownloadView from 'src/Common/components/AlbumDownloadView/OVAlbumDownloadView';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import OVBlurHashImageView from 'src/Common/components/BlurhashImageView/OVBlurHashImageView';
import OVAlbumCoverWithBlur from 'src/Common/components/EffectView/OVAlbumCoverWithBlur';
import OVVisualEffectView from 'src/Common/components/EffectView/OVVisualEffectView';
import OVActivityIndicator from 'src/Common/components/NativeView/OVActivityIndicator';
import OVFreeTimeCircleView from 'src/Common/components/NativeView/OVFreeTimeCircleView';
import OVListeningTimerCircleView from 'src/Common/components/NativeView/OVListeningTimerCircleView';
import OVPullRefreshControl from 'src/Common/components/NativeView/OVPullRefreshControl';
import OVSoundView from 'src/Common/components/NativeView/OVSoundView';
import ShadowView from 'src/Common/components/ShadowView';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { harbour } from '../community/things';

const themeOf = (darkMode: boolean) => (darkMode ? 'dark' : 'white');

/**
 * Takes a fragment or a single element. A fragment adds no view of its own, so the gap and the
 * wrapping apply to the views inside it.
 */
const row = (children: ReactNode) => <View style={styles.row}>{children}</View>;

/**
 * Shared by the wrapper and the control inside the ScrollView, so that both have the same state.
 * Nothing sets refreshing to false, so the sample stays in that state.
 */
const refreshing = { refreshing: true, insetTop: 0, targetRefreshOffset: 64 };

export const samples = [
  {
    title: 'Spinners, sound bars (paused and playing), download button',
    render: (darkMode: boolean) => {
      // Looked up once for the second spinner and both sound bars. The first spinner gets no
      // colour, which shows its default beside the tinted one.
      const tintColor = themeColors(themeOf(darkMode), Colour.accent);
      return row(
        <>
          <OVActivityIndicator style={{ width: 40, height: 25 }} />
          <OVActivityIndicator style={{ width: 32, height: 20 }} indicatorColor={tintColor} />
          <OVSoundView style={styles.small} viewData={{ tintColor, startAnim: false }} />
          <OVSoundView style={styles.small} viewData={{ tintColor, startAnim: true }} />
          <OVAlbumDownloadView style={styles.small} playListType="album" playListId="a1" />
        </>,
      );
    },
  },
  {
    title: 'Free listening time left',
    // The views get no data here besides their size, so the samples pass no time to them.
    render: () =>
      row(
        <>
          <OVFreeTimeCircleView style={{ width: 48, height: 48 }} />
          <OVListeningTimerCircleView style={{ width: 184, height: 184 }} />
        </>,
      ),
  },
  {
    title: 'A blur effect, a blurred cover, a BlurHash picture',
    // The effect view lies over the text from 30 points down, so 66 of the 96 points are covered
    // and the top of the text stays sharp for comparison. It must come after the text to be drawn
    // above it. The coverSize of 96 repeats the side of the square style, so the two have to
    // change together.
    render: (darkMode: boolean) =>
      row(
        <>
          <View style={styles.square}>
            <LKText style={{ fontSize: 40, color: themeColors(themeOf(darkMode), Colour.accent) }}>
              雾港
            </LKText>
            <OVVisualEffectView style={styles.lowerHalf} effectStyle={darkMode ? 2 : 1} />
          </View>
          <OVAlbumCoverWithBlur
            style={styles.square}
            darkMode={darkMode}
            coverData={{ coverUrl: harbour.cover, coverSize: 96, maskColor: 'rgba(41, 63, 103, 0.4)' }}
          />
          <OVBlurHashImageView
            style={styles.square}
            data={{ blurhash: 'LEHV6nWB2yk8pyo0adR*.7kCMdnj', width: 0.96, height: 0.96, punch: 1 }}
          />
        </>,
      ),
  },
  {
    title: 'A card with a shadow',
    // The radius of 12 and the alpha of 0.2 also stand in the card style as shadowRadius and
    // shadowOpacity. Change both places together, or the two descriptions of the shadow will
    // differ.
    render: (darkMode: boolean) =>
      row(
        <ShadowView
          style={[styles.card, { backgroundColor: themeColors(themeOf(darkMode), Colour.card) }]}
          shadowConfig={{ radius: 12, alpha: 0.2, elevation: 8 }}
        />,
      ),
  },
  {
    title: 'Pull to refresh',
    // On iOS the ScrollView also gets a control as its refreshControl; elsewhere that is
    // undefined, and the wrapper around the ScrollView is the sole control. The wrapper needs the
    // flex of 1 to fill the page of 120.
    render: (darkMode: boolean) => (
      <View style={styles.page}>
        <OVPullRefreshControl isWrapper style={{ flex: 1 }} {...refreshing}>
          <ScrollView
            refreshControl={Platform.OS === 'ios' ? <OVPullRefreshControl {...refreshing} /> : undefined}
          >
            <LKText style={{ paddingHorizontal: 18, color: themeColors(themeOf(darkMode), Colour.title) }}>
              第 1 集
            </LKText>
          </ScrollView>
        </OVPullRefreshControl>
      </View>
    ),
  },
];

/**
 * The square style clips its content, which keeps the blur and the pictures inside the rounded
 * corners. It is also what lowerHalf is positioned against.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 18, paddingHorizontal: 18 },
  small: { width: 24, height: 24 },
  square: { width: 96, height: 96, borderRadius: 8, overflow: 'hidden' },
  lowerHalf: { position: 'absolute', top: 30, left: 0, right: 0, bottom: 0 },
  card: {
    width: 160,
    height: 80,
    borderRadius: 12,
    shadowColor: '#000',
    shadowOpacity: 0.2,
    shadowRadius: 12,
    shadowOffset: { width: 0, height: 2 },
  },
  page: { height: 120 },
});
