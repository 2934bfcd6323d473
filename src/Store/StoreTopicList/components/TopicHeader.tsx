/*
 * Renders the top of the topic page from a `TopicInfo`: title, a line with both counts, and the
 * description if there is one. Since it is memoized, a parent render with the same `topicInfo`
 * object is skipped, while a change of the dimensions from the context still renders it.
 */
import { memo } from 'react';
import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal24 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import BusinessUtils from 'src/Core/BusinessUtils';
import ReadMoreText from 'src/Core/Components/ReadMoreText';
import { FontWeightBold } from 'src/Core/Constant';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { parseCountText } from '../constant';
import type { TopicInfo } from '../domain/records';

/** The topic's title, counts and description, which can be expanded. */
export default memo(function TopicHeader({ topicInfo }: { topicInfo: TopicInfo }) {
  const { title, description, contentCount, contentTotalListen } = topicInfo;
  const styles = useEStyleSheetFix(sheet);
  const { width, statusBarHeight, navigationBarHeight } = useDimensionInfo();
  // Used both as the padding and to compute the description's width, so the two must stay in step.
  // With a width of 390 and a side of 24, the text gets 390 - 2 * 24 = 342.
  const side = calcPaddingHorizontal24(width);
  // Missing counts are shown as 0. No space is typed before 张 and 次, because `parseCountText`
  // already ends its result suitably: 12 gives "共 12 张专辑". The digits get their own font
  // afterwards, in `formatTextWithNumber`.
  const counts = `共 ${parseCountText(contentCount ?? 0)}张专辑  ·  ${parseCountText(contentTotalListen ?? 0)}次收听`;
  return (
    <View style={{ paddingTop: statusBarHeight + navigationBarHeight + 8, paddingHorizontal: side }}>
      <LKText style={styles.title}>{title}</LKText>
      <LKText style={styles.counts}>{BusinessUtils.formatTextWithNumber(counts, styles.digits)}</LKText>
      {description ? (
        <View style={styles.descriptionBox}>
          <ReadMoreText
            content={description}
            numberOfLines={5}
            readMoreBtn="更多"
            readMoreColor={themeColors('white', Colour.link)}
            fontSize={13}
            canExpand
            displayAreaWidth={width - 2 * side}
            style={styles.description}
          />
        </View>
      ) : null}
    </View>
  );
});

const sheet = EStyleSheet.create({
  title: { fontSize: 24, lineHeight: 34, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.text) },
  counts: { marginTop: 4, fontSize: 15, lineHeight: 22, color: BaseColorsFunc(Colour.label) },
  digits: { fontFamily: 'DIN-Regular' },
  descriptionBox: { marginTop: 6 },
  description: { fontSize: 13, lineHeight: 20, color: BaseColorsFunc(Colour.description) },
});
