/*
 * Puts a review's header, text and counts into one touchable card and keeps a report sheet beside
 * it. A tap is logged and then opens the review's page, while a long press calls `show` on the
 * sheet through its ref. The name and the like button handle their own taps, so these do not reach
 * `open`. Log calls leave by two paths, from `open` here and from the control bar, and the last
 * argument tells them apart.
 */
import { memo, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { Review } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal, calcPaddingHorizontal2 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import AlbumBaseCard from 'src/Core/Components/AlbumBaseCard';
import type { BottomModalHandle } from 'src/Core/Components/BottomModal';
import ReadMoreText from 'src/Core/Components/ReadMoreText';
import { SchemeAction } from 'src/Core/Constant';
import { useDimensionInfo, useUserVid } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { toText } from 'src/Core/utils/toText';
import AlbumReviewCardControl, { type LogReviewAction } from './AlbumReviewCardControl';
import AlbumReviewCardHeader from './AlbumReviewCardHeader';
import ReportActionModal from './ReportActionModal';

interface AlbumReviewCardProps {
  reviewDetail: Review;
  /** Index of the card in its list, for `logAction`. */
  index?: number;
  logAction?: LogReviewAction;
  style?: StyleProp<ViewStyle>;
}

/**
 * Shared by the style and the `fontSize` prop of `ReadMoreText`, so that the two cannot differ.
 */
const FONT_SIZE = 17;

/** A listener's review of an album. A tap opens it, a long press offers to report it. */
function AlbumReviewCard({ reviewDetail, index, logAction, style }: AlbumReviewCardProps) {
  const styles = useEStyleSheetFix(sheet);
  const { width } = useDimensionInfo();
  const viewer = useUserVid();
  const reportSheet = useRef<BottomModalHandle>(null);
  const { reviewId, _localId, review } = reviewDetail;
  // A text of nothing but white space becomes empty here, for example ' \n ', and the text block
  // with its margins is then left out.
  const text = toText(review?.content?.text).trim();
  const padding = calcPaddingHorizontal2(width);

  // Missing ids become empty strings, so the link never carries the word "undefined". For the
  // review r31 with local id 31, the parameters are `reviewId` r31 and `localId` 31.
  const open = () => {
    logAction?.(reviewId, index, false);
    BridgeManager.navigateToURL(SchemeAction.reviewDetail, {
      reviewId: reviewId || '',
      localId: String(_localId ?? ''),
      hideNavigationBar: true,
      ps: 1,
    });
  };

  // The report sheet is a sibling of the touchable, not a child, so touches in the sheet do not
  // count as taps on the card. The text width is what remains after the outer margin and the
  // card's padding on both sides: at a width of 375, margins of 20 and padding of 16 would leave
  // 375 - 40 - 32 = 303. A change to the card's padding must go into that sum too.
  return (
    <>
      {/* Not accessible as a whole, so that a screen reader can reach the name, the text and the like button. */}
      <CustomTouchable accessible={false} onPress={open} onLongPress={() => reportSheet.current?.show()}>
        <AlbumBaseCard style={[styles.card, { paddingHorizontal: padding }, style]}>
          <AlbumReviewCardHeader reviewDetail={reviewDetail} />
          {text ? (
            <ReadMoreText
              content={text}
              numberOfLines={5}
              fontSize={FONT_SIZE}
              style={styles.text}
              readMoreBtn="更多"
              readMoreColor="#657695"
              displayAreaWidth={width - 2 * calcPaddingHorizontal(width) - 2 * padding}
            />
          ) : null}
          <AlbumReviewCardControl
            reviewDetail={reviewDetail}
            index={index}
            logAction={logAction}
            style={styles.control}
          />
        </AlbumBaseCard>
      </CustomTouchable>
      <ReportActionModal
        ref={reportSheet}
        loginVid={viewer}
        targetVid={review?.author?.vid}
        review={reviewId}
      />
    </>
  );
}

/**
 * Props are compared by identity, so a review changed in place does not redraw the card. The
 * parent must pass a new object.
 */
export default memo(AlbumReviewCard);

const sheet = EStyleSheet.create({
  card: { paddingTop: 16 },
  text: {
    marginTop: 8,
    marginBottom: 2,
    fontSize: FONT_SIZE,
    lineHeight: 24,
    color: BaseColorsFunc(Colour.title),
  },
  control: { marginTop: 12 },
});
