/*
 * Draws the album header over the topic list and shrinks it as the list scrolls. One progress
 * value from 0 to 1 drives the heights, the cover, the title size, the intro's opacity and the
 * divider, so these parts move in step. The intro's height depends on its text, so it is measured
 * after layout and fed back into the calculation. Pressing the summary asks the host to show the
 * intro, while the buttons below it handle their own presses.
 */
import { memo, useMemo, useState } from 'react';
import { Animated, type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { Id } from 'src/Common/hostRecords';
import { hairline } from 'src/Common/kit/device';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold, ModuleName } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { AlbumInfoAnswer } from 'src/Core/Network/CommApi';
import { toText } from 'src/Core/utils/toText';
import TopicListHeaderButtonView from './TopicListHeaderButtonView';

/**
 * The difference between the two heights, 48 points, is also the scroll distance over which the
 * list collapses the header. The list reserves the expanded height as top padding.
 */
export const TopicHeaderHeight = 193;
export const TopicFixHeaderHeight = 145;

/**
 * Side of the expanded cover, and the size assumed until the first layout reports one.
 */
const COVER = 108;

/**
 * The host's cover view needs its size in points, so the cover measures itself while the header collapses.
 */
function Cover({ albumInfo, darkMode }: { albumInfo: AlbumInfo | undefined; darkMode: boolean }) {
  const [coverSize, setCoverSize] = useState(COVER);
  const { albumId, cover, coverBoxInfo } = albumInfo ?? {};
  return (
    <View
      style={StyleSheet.absoluteFill}
      onLayout={({ nativeEvent }) => setCoverSize(nativeEvent.layout.width)}
    >
      <AlbumCover
        albumInfo={albumInfo}
        darkMode={darkMode}
        style={StyleSheet.absoluteFill}
        coverData={{
          albumId,
          coverUrl: cover,
          coverType: 'middle',
          coverSize,
          coverBoxInfo,
          hideShadow: true,
        }}
      />
    </View>
  );
}

interface TopicListHeaderProps {
  rnAppId: Id;
  darkMode: boolean;
  albumModel: AlbumInfoAnswer;
  insetTop: number;
  /** Side inset of the page, in points. */
  side: number;
  /** 0 when expanded, 1 when collapsed. */
  animateValue?: Animated.AnimatedInterpolation<number>;
}

function TopicListHeader({
  rnAppId,
  darkMode,
  albumModel,
  insetTop,
  side,
  animateValue,
}: TopicListHeaderProps) {
  const { albumInfo, albumInfoExtra } = albumModel;
  const intro = albumInfoExtra?.intro;
  const styles = useEStyleSheetFix(sheet);
  const [introHeight, setIntroHeight] = useState(0);

  // The fixed parts have to add up to the header's height at both ends. Expanded: 13 padding + 108
  // cover + 16 margin + 40 buttons = 177, which leaves 16 of 193. Collapsed: 9 + 64 + 16 + 40 =
  // 129, which leaves 16 of 145. Change one of these numbers and the others must follow.
  const moving = useMemo(() => {
    // Maps the progress to a style value. Without an `animateValue` it returns the plain expanded
    // number, so the header stays open.
    const between = (expanded: number, collapsed: number) =>
      animateValue?.interpolate({ inputRange: [0, 1], outputRange: [expanded, collapsed] }) ?? expanded;
    const coverSide = between(COVER, 64);
    // The faded intro still takes up its space, so a negative margin pulls the participants line
    // up over it. A measured intro of 34 points gives 3 - 34 = -31 when collapsed; without an
    // intro the margin is just 3.
    return {
      header: { height: between(TopicHeaderHeight, TopicFixHeaderHeight), paddingTop: between(13, 9) },
      summary: { height: coverSide },
      cover: { width: coverSide, height: coverSide },
      title: { fontSize: between(20, 19) },
      intro: { opacity: between(1, 0) },
      participants: { marginTop: between(9, 3 - (intro ? introHeight : 0)) },
      line: { opacity: between(0, 1) },
    };
  }, [animateValue, intro, introHeight]);

  // Rounds down to whole points and skips an unchanged height, since a new one rebuilds the
  // interpolations above. The box's top margin is not part of the measured height.
  const measureIntro = ({ nativeEvent }: LayoutChangeEvent) => {
    const height = Math.floor(nativeEvent.layout.height);
    if (height !== introHeight) {
      console.log('SubTitleHeight', height);
      setIntroHeight(height);
    }
  };
  // Does nothing until the album has an id, because the host is told by id which intro to show.
  const showIntro = () => {
    if (albumInfo?.albumId) {
      BridgeManager.onJSEvent({
        rnAppId,
        moduleName: ModuleName.playerTopicList,
        eventName: 'ShowAlbumIntro',
        data: { albumId: albumInfo.albumId, resourceType: albumInfo.resourceType },
      });
    }
  };

  return (
    <Animated.View
      testID="ViewID_TopicListHeader"
      style={[styles.header, { top: insetTop, paddingHorizontal: side }, moving.header]}
    >
      <View style={styles.backdrop} />
      <CustomTouchable accessibilityRole="button" onPress={showIntro}>
        <Animated.View style={[styles.summary, moving.summary]}>
          <Animated.View style={moving.cover}>
            <Cover albumInfo={albumInfo} darkMode={darkMode} />
          </Animated.View>
          <View style={styles.texts}>
            <Animated.Text numberOfLines={2} allowFontScaling={false} style={[styles.title, moving.title]}>
              #{toText(albumInfo?.name)}
            </Animated.Text>
            {intro ? (
              <Animated.View style={[styles.introBox, moving.intro]} onLayout={measureIntro}>
                <LKText numberOfLines={2} style={styles.intro}>
                  {toText(intro).trim()}
                </LKText>
              </Animated.View>
            ) : null}
            <Animated.Text
              numberOfLines={1}
              allowFontScaling={false}
              style={[styles.participants, moving.participants]}
            >
              {toText(albumInfoExtra?.participants) || 0} 人参与
            </Animated.Text>
          </View>
        </Animated.View>
      </CustomTouchable>
      <TopicListHeaderButtonView rnAppId={rnAppId} albumInfo={albumInfo} />
      <Animated.View style={[styles.line, moving.line]} />
    </Animated.View>
  );
}

/**
 * The progress object stays the same while scrolling, so the animation moves the header without
 * new props, and a list update with equal props does not render it again.
 */
export default memo(TopicListHeader);

/**
 * The backdrop hangs from the header's bottom edge and is far taller than the header, so it also
 * covers the area above it. The title's line height is fixed, so its lines keep their height while
 * the font size changes from 20 to 19.
 */
const sheet = EStyleSheet.create({
  header: { position: 'absolute', left: 0, right: 0 },
  backdrop: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 600,
    backgroundColor: BaseColorsFunc(Colour.card),
  },
  summary: { marginBottom: 16, flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, marginLeft: 14 },
  title: { fontFamily: 'SourceHanSerifCN-Bold', lineHeight: 26, color: BaseColorsFunc(Colour.text) },
  introBox: { marginTop: 5 },
  intro: { fontSize: 12, lineHeight: 17, color: BaseColorsFunc(Colour.description) },
  participants: {
    fontSize: 12,
    lineHeight: 16,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.subtitle),
  },
  line: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: hairline,
    backgroundColor: BaseColorsFunc(Colour.barLine),
  },
});
