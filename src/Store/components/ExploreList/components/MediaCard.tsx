/*
 * Lays out the frame that `TrackCard` and `RecordCard` fill with texts, nodes and press handlers,
 * and reports its exposure. The `card` object takes two paths: its item, theme flag and log config
 * are used here, and the whole object is spread into the footer. Header and body are separate
 * touchables with a handler each, while the footer and the overlay lie outside both.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { OvExploreAction } from 'src/Core/protos/reports';
import feedStyles, { ExploreTrackItemHeight } from '../styles';
import { reportCard } from '../utils';
import CardCommFooter, { type CardCommFooterProps } from './CardCommFooter';
import ExposureView from './ExposureView';

interface MediaCardProps {
  /**
   * Has to carry everything the footer needs, because it is spread into `CardCommFooter`
   * unchanged.
   */
  card: CardCommFooterProps;
  testID: string;
  /** Rendered before the album's name, which is then red. */
  mark?: ReactNode;
  /** Shown at the right end of the header. May be empty. */
  time: string;
  /**
   * Runs for a tap on the mark or the album name. The time stands beside that touchable, so a tap
   * on it does nothing here.
   */
  onPressHeader: () => void;
  title: string;
  /** Limits the title to one line, truncated in the middle. */
  isShortTitle?: boolean;
  /**
   * Lies inside the body's touchable, so a tap on it runs `onPressBody` too.
   */
  underTitle: ReactNode;
  onPressBody: () => void;
  /**
   * Rendered last, so an absolutely positioned node is drawn over the rest. `false` renders
   * nothing, which lets callers write `flag && <Node />`.
   */
  overlay?: ReactNode;
}

/**
 * Kept outside the component so that `AlbumCover` gets the same object on every render. The
 * `cover` style reads `coverSize` as well, so changing 64 here resizes the layout with it.
 */
const coverData = { hideShadow: true, coverType: 'middle', coverSize: 64 } as const;
const digits = { fontFamily: 'DIN-Regular' };

/** Layout of track cards and record cards: album name and time, then title and cover, then the footer. */
export default function MediaCard({ card, mark, time, title, isShortTitle, ...props }: MediaCardProps) {
  const shared = useEStyleSheetFix(feedStyles);
  // `sheet` is declared further down. That works because the component first runs after the module
  // has been evaluated.
  const styles = useEStyleSheetFix(sheet);
  const { item, darkMode, logConfig } = card;
  return (
    <ExposureView
      testID={props.testID}
      style={[shared.itemCommStyle, styles.trackItem]}
      logKey={item.itemId}
      logConfig={logConfig}
      onExposure={() => reportCard(card, OvExploreAction.exposure)}
    >
      <View style={shared.header}>
        <CustomTouchable
          style={shared.headerLeft}
          hitSlop={{ top: 10 }}
          accessibilityRole="button"
          onPress={props.onPressHeader}
        >
          {mark}
          <LKText numberOfLines={1} style={[shared.headerTitle, Boolean(mark) && shared.redTitle]}>
            {item.albumInfo?.name}
          </LKText>
        </CustomTouchable>
        {time ? (
          <LKText style={styles.time}>{BusinessUtils.formatTextWithNumber(time, digits)}</LKText>
        ) : null}
      </View>
      <CustomTouchable style={styles.body} accessibilityRole="button" onPress={props.onPressBody}>
        <View style={styles.texts}>
          <LKText
            numberOfLines={isShortTitle ? 1 : 2}
            ellipsizeMode={isShortTitle ? 'middle' : 'tail'}
            style={styles.title}
          >
            {title}
          </LKText>
          {props.underTitle}
        </View>
        <AlbumCover
          style={styles.cover}
          darkMode={darkMode}
          albumInfo={item.albumInfo}
          coverData={coverData}
        />
      </CustomTouchable>
      <View style={[styles.footer, { borderTopWidth: hairline() }]}>
        <CardCommFooter {...card} />
      </View>
      {props.overlay}
    </ExposureView>
  );
}

/**
 * The card height is fixed. With `flex: 1` the body takes what the header and the 44-point footer
 * leave, and the texts take the width beside the cover and its margin of 16.
 */
const sheet = EStyleSheet.create({
  trackItem: { height: ExploreTrackItemHeight },
  time: { fontSize: 11, color: BaseColorsFunc(Colour.hint) },
  body: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1 },
  title: { fontSize: 16, lineHeight: 22, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.text) },
  cover: { width: coverData.coverSize, height: coverData.coverSize, marginLeft: 16 },
  footer: { height: 44, justifyContent: 'center', borderTopColor: BaseColorsFunc(Colour.separator) },
});
