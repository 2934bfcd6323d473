import { memo, useDeferredValue, useEffect, useRef, useState } from 'react';
import { Animated, DeviceEventEmitter, Platform, StyleSheet, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { PlayerCommand } from 'src/Common/Interface/iPlayer';
import { hairline, nativeDriver } from 'src/Common/kit/device';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import AlbumBlurBackgroundView from 'src/Core/Components/AlbumBlurBackgroundView';
import type { BottomModalHandle } from 'src/Core/Components/BottomModal';
import { FontWeightBold } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useAlbumRelated } from 'src/Core/Player/hooks/useAlbumRelated';
import RelatedBookModal from 'src/Core/Player/RelatedBookModal';
import { ShowExtraModalEvent } from '../constants';
import { useIsAuthor } from '../hooks/useIsAuthor';
import usePlayerCommand from '../hooks/usePlayerCommand';
import { CalcDistTop2Title } from './AlbumHeader/constants';

const WHITE = 'rgb(255, 255, 255)';
const LINE = 'rgba(255, 255, 255, 0.1)';
const HIT_SLOP = { left: 8, right: 8, bottom: 10, top: 10 };

const buttons = {
  back: {
    imageKey: 'IconBackPush',
    source: require('assets/icon_back.png'),
    size: { width: 12, height: 24 },
    hitSlop: { left: 8, right: 24, bottom: 12, top: 20 },
    style: { marginLeft: 16 },
    accessibilityLabel: '返回',
    testID: 'ViewID_PlayerDetailNavBarBackItem',
  },
  dismiss: {
    imageKey: 'IconBackPresent',
    source: require('assets/icon_back_present.png'),
    size: { width: 20, height: 12 },
    hitSlop: { left: 8, right: 20, bottom: 18, top: 24 },
    style: { marginLeft: 16 },
    accessibilityLabel: '返回',
    testID: 'ViewID_PlayerDetailNavBarBackItem',
  },
  book: {
    imageKey: 'IconEBook',
    source: require('assets/icon_navigation_book.png'),
    size: { width: 24, height: 24 },
    hitSlop: HIT_SLOP,
    style: { marginRight: 24 },
    accessibilityLabel: '电子书',
    accessibilityHint: '点击跳转到LektraAPP查看对应的电子书',
    testID: 'ViewID_PlayerDetailNavBarEBookItem',
  },
  share: {
    imageKey: 'IconNavShare',
    source: require('assets/icon_nav_share.png'),
    size: { width: 26, height: 26 },
    hitSlop: HIT_SLOP,
    style: { marginRight: 16 },
    accessibilityLabel: '分享',
    testID: 'ViewID_PlayerDetailNavBarShareItem',
  },
  more: {
    imageKey: 'IconMore',
    source: require('assets/icon_nav_more.png'),
    size: { width: 24, height: 24 },
    hitSlop: HIT_SLOP,
    style: { marginRight: 12 },
    accessibilityLabel: '更多',
    testID: 'ViewID_PlayerDetailNavBarMoreItem',
  },
};

function BarButton({
  kind,
  tint,
  onPress,
}: {
  kind: keyof typeof buttons;
  tint: string;
  onPress: () => void;
}) {
  const { imageKey, source, size, ...touchable } = buttons[kind];
  return (
    <CustomTouchable {...touchable} accessibilityRole="button" onPress={onPress}>
      <LKImage imageKey={imageKey} source={source} style={[size, { tintColor: tint }]} />
    </CustomTouchable>
  );
}

/** Opacity that becomes 1 while the page is scrolled past the threshold, and 0 otherwise. */
function useFadePast(scrollY: Animated.Value, threshold: number, isAnimated: boolean): Animated.Value {
  const [opacity] = useState(() => new Animated.Value(0));
  const wasPast = useRef(false);
  useEffect(() => {
    const listener = scrollY.addListener(({ value }) => {
      const isPast = value > threshold;
      if (isPast === wasPast.current) {
        return;
      }
      wasPast.current = isPast;
      const toValue = Number(isPast);
      if (isAnimated) {
        Animated.timing(opacity, {
          toValue,
          duration: isPast ? 100 : 50,
          useNativeDriver: nativeDriver(),
        }).start();
      } else {
        opacity.setValue(toValue);
      }
    });
    return () => scrollY.removeListener(listener);
  }, [scrollY, threshold, isAnimated, opacity]);
  return opacity;
}

interface NavigationBarProps {
  albumInfo?: AlbumInfo;
  scrollY: Animated.Value;
  /** Shows only the back button. */
  isEmpty?: boolean;
}

/**
 * The album page's navigation bar. It is transparent at the top and gets the blurred backdrop once the page
 * scrolls.
 */
function NavigationBar({ albumInfo, scrollY, isEmpty = false }: NavigationBarProps) {
  const { rnAppId, width, height, statusBarHeight, navigationBarHeight, presentMode } = useNativeProps();
  const theme = useTheme();
  const sendCommand = usePlayerCommand();
  const [book] = useAlbumRelated(albumInfo?.albumId);
  const bookSheet = useRef<BottomModalHandle>(null);
  const backdropOpacity = useFadePast(scrollY, 0, Platform.OS === 'ios');
  const titleOpacity = useFadePast(scrollY, CalcDistTop2Title, true);
  // The backdrop is invisible until the page scrolls, so the page's content is rendered first.
  const backdropAlbum = useDeferredValue<AlbumInfo | null | undefined>(albumInfo, null);

  const hasBook = Boolean(book?.lkScheme && book.lkBookInfo);
  const isAuthor = useIsAuthor(albumInfo);
  const isCrowded = hasBook || isAuthor;
  // Without an album there is no dark backdrop, and white icons would be invisible in the white theme.
  const tint = albumInfo ? WHITE : themeColors(theme, Colour.title);
  const corner = Platform.OS === 'android' ? -1 : 0;

  const openBook = () => {
    BridgeManager.shake();
    bookSheet.current?.show();
  };
  const share = () => {
    if (albumInfo) {
      sendCommand({ command: PlayerCommand.PlayerCommand_Share, albumId: albumInfo.albumId });
    }
  };
  const openMore = () => {
    BridgeManager.shake();
    DeviceEventEmitter.emit(ShowExtraModalEvent, rnAppId);
  };

  return (
    <View
      style={[
        styles.bar,
        { top: corner, left: corner, width: width - corner, height: statusBarHeight + navigationBarHeight },
      ]}
    >
      {albumInfo && backdropAlbum && (
        <Animated.View
          testID="ViewID_PlayerDetailNavBarGround"
          style={[styles.background, { opacity: backdropOpacity }]}
        >
          <AlbumBlurBackgroundView
            style={[styles.backdrop, { borderBottomWidth: hairline() }]}
            albumInfo={backdropAlbum}
            width={width}
            height={height}
          />
          <View style={[styles.divider, { height: hairline() }]} />
        </Animated.View>
      )}
      <View style={[styles.row, { marginTop: statusBarHeight }]}>
        <View style={[styles.side, { width: isCrowded ? 30 : 100 }]}>
          <BarButton
            kind={presentMode ? 'dismiss' : 'back'}
            tint={tint}
            onPress={() => BridgeManager.navigateBack()}
          />
        </View>
        <Animated.View style={[styles.titleArea, { opacity: titleOpacity }]}>
          <LKText numberOfLines={1} style={[styles.title, { textAlign: isCrowded ? 'left' : 'center' }]}>
            {albumInfo?.name ?? ''}
          </LKText>
        </Animated.View>
        <View style={[styles.side, styles.right, { width: isCrowded ? 140 : 100 }]}>
          {!isEmpty && book && hasBook && (
            <>
              <BarButton kind="book" tint={tint} onPress={openBook} />
              <RelatedBookModal ref={bookSheet} relatedBook={book} />
            </>
          )}
          {!isEmpty && !albumInfo?.off && <BarButton kind="share" tint={tint} onPress={share} />}
          {!isEmpty && isAuthor && <BarButton kind="more" tint={tint} onPress={openMore} />}
        </View>
      </View>
    </View>
  );
}

export default memo(NavigationBar);

const styles = StyleSheet.create({
  bar: { position: 'absolute', zIndex: 999_999 },
  background: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  backdrop: { ...StyleSheet.absoluteFill, overflow: 'hidden', borderColor: LINE },
  divider: { position: 'absolute', left: 0, right: 0, bottom: 0, backgroundColor: LINE },
  row: { flex: 1, flexDirection: 'row' },
  side: { flexDirection: 'row', alignItems: 'center' },
  right: { justifyContent: 'flex-end' },
  titleArea: { flex: 1, justifyContent: 'center', pointerEvents: 'none' },
  title: { paddingHorizontal: 16, fontSize: 17, fontWeight: FontWeightBold, color: '#FFFFFF' },
});
