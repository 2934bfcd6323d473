import { useMemo, useState } from 'react';
import { type LayoutChangeEvent, type StyleProp, View, type ViewStyle } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { halfWidths } from 'src/Core/Components/ReadMoreText/fold';
import { FontWeightBold } from 'src/Core/Constant';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import { getColorByKey } from 'src/Core/contexts/MainColorContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { coverAlbums, type TopicItem } from './coverAlbums';
import {
  TopicCardBottomModuleHeightPercent,
  TopicCardBottomModuleHeightProportion,
  TopicCardBottomModuleVerticalPadding,
  TopicCardHorizontalPadding,
  TopicCardMinHeight,
  TopicCardTopModuleHeightPercent,
} from './hooks/useTopicCardStyle';
import { openTopicPage } from './openTopicPage';
import TopicCovers from './TopicCovers';

interface TopicCardProps {
  item?: TopicItem | null;
  cardWidth: number;
  /** Index of the card in its list, for `onClickCard`. */
  cardIndex?: number;
  onClickCard?: (item: TopicItem, cardIndex?: number) => void;
  /** Uses white texts, for a dark background. */
  recommendStyle?: boolean;
  /** Style of the lower part. */
  multiAlbumTextContainerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
}

const TITLE = { fontSize: 14, lineHeight: 20 };
const LISTENS_HEIGHT = 22;

/**
 * Average width of a bold Latin letter, relative to the font size. A Chinese character is as wide as the font
 * size.
 */
const LATIN_WIDTH = 0.55;

/**
 * Estimated height in points of the lower part, so that the card has its final height in the first render.
 */
function expectedTextHeight(title: string, hasListens: boolean, cardWidth: number): number {
  const chinese = halfWidths(title) - title.length;
  const titleWidth = (chinese + (title.length - chinese) * LATIN_WIDTH) * TITLE.fontSize;
  const lines = titleWidth > cardWidth - 2 * TopicCardHorizontalPadding ? 2 : 1;
  return (
    lines * TITLE.lineHeight + (hasListens ? LISTENS_HEIGHT : 0) + 2 * TopicCardBottomModuleVerticalPadding
  );
}

const onHeight = (set: (height: number) => void) => (event: LayoutChangeEvent) =>
  set(Math.round(event.nativeEvent.layout.height));

/** Card of a topic. It is as high as its texts need, or as its row. */
export default function TopicCard({ item, cardWidth, cardIndex, ...props }: TopicCardProps) {
  const { onClickCard, recommendStyle = false, multiAlbumTextContainerStyle, style } = props;
  const styles = useEStyleSheetFix(sheet);
  const darkMode = useTheme() === 'dark';
  const { width } = useDimensionInfo();
  const [height, setHeight] = useState(0);
  const [measured, setMeasured] = useState({ texts: '', height: 0 });
  const albums = useMemo(() => (item ? coverAlbums(item) : []), [item]);
  const topic = item?.topicInfo;
  if (!topic || albums.length === 0) {
    return null;
  }

  const title = topic.title || topic.name || '';
  const listens = topic.contentTotalListen;
  // The measured height is only used if it is larger than the estimate, and only for the same texts, because
  // rows are recycled.
  const texts = `${cardWidth} ${Boolean(listens)} ${title}`;
  const expected = expectedTextHeight(title, Boolean(listens), cardWidth);
  const lowerPart = Math.max(expected, measured.texts === texts ? measured.height : 0);
  const onTextHeight = (textHeight: number) => {
    if (textHeight > expected) {
      setMeasured({ texts, height: textHeight });
    }
  };
  const minHeight = Math.max(
    TopicCardMinHeight(width),
    Math.ceil(lowerPart / TopicCardBottomModuleHeightProportion),
  );
  const open = () => {
    openTopicPage(topic.topicId);
    onClickCard?.(item, cardIndex);
  };

  return (
    <CustomTouchable
      style={[styles.card, style, { width: cardWidth, minHeight }]}
      activeOpacity={0.75}
      accessibilityRole="button"
      onLayout={onHeight(setHeight)}
      onPress={open}
    >
      <View style={[styles.covers, { backgroundColor: backgroundOf(albums[0], darkMode, recommendStyle) }]}>
        <TopicCovers
          albums={albums}
          cardWidth={cardWidth}
          cardHeight={height || minHeight}
          darkMode={darkMode}
        />
      </View>
      <View style={[styles.lowerPart, multiAlbumTextContainerStyle]}>
        <View key={texts} style={styles.texts} onLayout={onHeight(onTextHeight)}>
          <LKText numberOfLines={2} style={[styles.title, recommendStyle && styles.lightTitle]}>
            {title}
          </LKText>
          {listens ? (
            <LKText numberOfLines={2} style={[styles.listens, recommendStyle && styles.lightListens]}>
              {BusinessUtils.formatTextWithNumber(
                `${BusinessUtils.formatCountNumber3(listens)}次收听`,
                styles.digits,
              )}
            </LKText>
          ) : null}
        </View>
      </View>
    </CustomTouchable>
  );
}

/** The background colour of the upper part, taken from the first cover. */
function backgroundOf(album: AlbumInfo, darkMode: boolean, recommendStyle: boolean): string | undefined {
  const colors = album.coverBoxInfo?.colors;
  if (!colors?.length) {
    return darkMode ? 'rgb(51, 51, 51)' : 'rgb(230, 230, 230)';
  }
  if (recommendStyle) {
    return getColorByKey({ colors, key: '9/2', alpha: 0.45 });
  }
  return darkMode
    ? getColorByKey({ colors, key: '3/4', alpha: 0.6 })
    : getColorByKey({ colors, key: '9/2', alpha: 0.8 });
}

const sheet = EStyleSheet.create({
  card: { borderRadius: 10, overflow: 'hidden' },
  // Both parts are positioned absolutely, so they take their part of the card's height without changing it.
  covers: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: TopicCardTopModuleHeightPercent,
    alignItems: 'center',
    justifyContent: 'center',
  },
  lowerPart: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: TopicCardBottomModuleHeightPercent,
    backgroundColor: BaseColorsFunc(Colour.card),
  },
  texts: {
    paddingVertical: TopicCardBottomModuleVerticalPadding,
    paddingHorizontal: TopicCardHorizontalPadding,
  },
  title: { ...TITLE, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.title) },
  lightTitle: { color: 'rgba(255,255,255,1)' },
  listens: { marginTop: 6, fontSize: 11, lineHeight: 16, color: BaseColorsFunc(Colour.subtitle) },
  lightListens: { color: 'rgba(255,255,255,0.5)' },
  digits: { fontFamily: 'DIN-Regular', fontSize: 11, lineHeight: 16 },
});
