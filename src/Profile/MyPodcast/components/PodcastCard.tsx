/*
 * Draws the podcast's cover and name with a share button, all inside one touchable card. A tap on
 * the button runs the share handler, and a tap elsewhere on the card runs `onPress`.
 */
import { memo } from 'react';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { panel } from './panel';

interface Props {
  albumInfo?: AlbumInfo | null;
  darkMode: boolean;
  onPress(): void;
  onShare(): void;
}

/**
 * Serves as both the size requested from `AlbumCover` and the side of its box in the sheet, so the
 * two stay equal.
 */
const COVER = 56;

function PodcastCard({ albumInfo, darkMode, onPress, onShare }: Props) {
  const styles = useEStyleSheetFix(sheet);
  // A null or absent album leaves these undefined, and the card is drawn without a name.
  const { cover, name, payType } = albumInfo ?? {};
  // An accessible card would be read as a single element and could hide the share button inside it
  // from screen readers.
  return (
    <CustomTouchable accessible={false} style={styles.card} testID="ViewID_MyPodcastCard" onPress={onPress}>
      <AlbumCover
        style={styles.cover}
        darkMode={darkMode}
        coverData={{ albumId: '', coverUrl: cover, coverType: 'middle', coverSize: COVER, payType }}
      />
      <LKText numberOfLines={2} style={styles.name}>
        {name}
      </LKText>
      <CustomTouchable accessibilityRole="button" style={styles.share} hitSlop={8} onPress={onShare}>
        <LKText style={styles.shareText}>分享我的音频号</LKText>
      </CustomTouchable>
    </CustomTouchable>
  );
}

/**
 * The memo helps only while the handlers keep their identity, which the list provides with
 * `useCallback`.
 */
export default memo(PodcastCard);

/**
 * The name takes the width left between cover and button, so a long one wraps and is cut after two
 * lines.
 */
const sheet = EStyleSheet.create({
  card: {
    ...panel,
    flexDirection: 'row',
    alignItems: 'center',
    height: 88,
    marginTop: 12,
    marginBottom: 20,
    borderRadius: 12,
  },
  cover: { width: COVER, height: COVER },
  name: {
    flex: 1,
    marginHorizontal: 12,
    fontSize: 18,
    lineHeight: 24,
    fontFamily: 'SourceHanSerifCN-Bold',
    color: BaseColorsFunc(Colour.text),
  },
  share: {
    justifyContent: 'center',
    height: 28,
    paddingHorizontal: 12,
    borderRadius: 14,
    backgroundColor: BaseColorsFunc(Colour.imagePlaceholder),
  },
  shareText: { fontSize: 12, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.title) },
});
