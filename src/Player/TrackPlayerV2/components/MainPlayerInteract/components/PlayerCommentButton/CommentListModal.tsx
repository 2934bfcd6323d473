import type { Ref } from 'react';
import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import OVActivityIndicator from 'src/Common/components/NativeView/OVActivityIndicator';
import { hairline } from 'src/Common/kit/device';
import type { AlbumInfo, TrackInfo, TrackInfoExtra } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { BaseColorsFunc } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import BottomModal, { type BottomModalHandle, ModalIndicatorHeight } from 'src/Core/Components/BottomModal';
import { useDimensionInfo, useRNAppId } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { showCommentInput } from './showCommentInput';

export interface CommentListModalProps {
  ref?: Ref<BottomModalHandle>;
  albumInfo: AlbumInfo;
  trackInfo: TrackInfo;
  trackInfoExtra?: TrackInfoExtra | null;
  /** The review or comment to bring into view. */
  targetReviewId?: string;
  targetCommentId?: string;
}

/** The track's comments over the player. */
export default function CommentListModal({ ref, ...panel }: CommentListModalProps) {
  return (
    <BottomModal ref={ref} backgroundType="blur" darkMode={useTheme() === 'dark'}>
      <CommentPanel {...panel} />
    </BottomModal>
  );
}

function CommentPanel({ albumInfo, trackInfo, trackInfoExtra }: Omit<CommentListModalProps, 'ref'>) {
  const styles = useEStyleSheetFix(sheet);
  const { width, height, statusBarHeight, navigationBarHeight } = useDimensionInfo();
  const rnAppId = useRNAppId();
  const paddingHorizontal = calcPaddingHorizontal(width);
  return (
    <View style={{ height: height - navigationBarHeight - statusBarHeight - ModalIndicatorHeight }}>
      <View style={[styles.header, { paddingHorizontal, borderBottomWidth: hairline() }]}>
        <LKText style={styles.title}>{'评论 '}</LKText>
        {trackInfoExtra?.reviewCount ? (
          <LKText style={styles.count}>{trackInfoExtra.reviewCount}</LKText>
        ) : null}
      </View>
      <View style={styles.body}>
        {trackInfoExtra ? (
          <CustomTouchable
            hitSlop={20}
            accessibilityRole="button"
            onPress={() => showCommentInput(rnAppId, albumInfo.albumId, trackInfo.trackId)}
          >
            <LKText style={styles.invitation}>留下你的看法</LKText>
          </CustomTouchable>
        ) : (
          <OVActivityIndicator style={styles.spinner} />
        )}
      </View>
    </View>
  );
}

const sheet = EStyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    paddingTop: 12,
    paddingBottom: 10,
    borderBottomColor: BaseColorsFunc(109),
  },
  title: { fontSize: 16, lineHeight: 22, fontWeight: 'bold', color: BaseColorsFunc(0) },
  count: { fontSize: 12, lineHeight: 20, fontWeight: 'bold', color: BaseColorsFunc(9) },
  body: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingBottom: 72 },
  invitation: { fontSize: 14, lineHeight: 20, fontWeight: 'bold', color: BaseColorsFunc(8) },
  spinner: { width: 32, height: 20 },
});
