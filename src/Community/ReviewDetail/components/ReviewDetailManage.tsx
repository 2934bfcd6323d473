/*
 * Offers a small entry that opens a bottom sheet with two choices for the visibility of a review.
 * A choice is sent to the server, and the answer decides between a success tip that also closes
 * the sheet and an error message that leaves it open. The component keeps no state about the
 * current visibility, so both choices are offered each time.
 */
import { useRef } from 'react';
import { View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { Review } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal2 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import BottomModal, { type BottomModalHandle } from 'src/Core/Components/BottomModal';
import { FontWeightBold } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { useOneAtATime } from 'src/Core/hooks/useOneAtATime';
import { isRefused } from 'src/Core/Network/isRefused';
import { showError } from 'src/Core/utils/showError';
import api from '../api';

/**
 * Each entry joins the label, the flag sent to the server and the tip shown on success. The label
 * also serves as React key, so it must be unique.
 */
const choices = [
  { text: '想法不可见', isPrivate: true, done: '已设为不可见' },
  { text: '取消不可见', isPrivate: false, done: '已取消不可见' },
];

/** Lets editors hide a review from other people or show it again. */
export default function ReviewDetailManage({ review }: { review: NonNullable<Review['review']> }) {
  const styles = useEStyleSheetFix(sheet);
  const { darkMode, width, modalInsetBottom } = useNativeProps();
  // The sheet is opened and closed through this handle, not through state, so doing so doesn't
  // render this component again.
  const modal = useRef<BottomModalHandle>(null);

  // Wrapped in `useOneAtATime` because both choices write the same flag, and overlapping requests
  // could finish in either order.
  const choose = useOneAtATime(async ({ isPrivate, done }: (typeof choices)[number]) => {
    // Shared by both ways to fail: a refusal in the answer and an exception from the request.
    const fail = (reason: unknown) => showError(`操作失败${reason}`);
    try {
      const answer = await api.toggleReviewPrivate(review.reviewId, isPrivate);
      // A request can complete and still be refused. Returning here keeps the success tip from
      // appearing; without an `errmsg`, the message is just the fixed prefix.
      if (isRefused(answer)) {
        fail(answer?.errmsg ?? '');
        return;
      }
      // Reached only after an accepted answer. The sheet closes here and not on the press, so
      // after a failure the user can choose again at once.
      BridgeManager.showTips({ type: 'success', message: done });
      modal.current?.hide();
    } catch (error) {
      fail(error);
    }
  });

  // The sheet's padding depends on the screen width and its bottom margin on the host's inset, so
  // both are set inline and not in the sheet of styles.
  return (
    <>
      <CustomTouchable
        style={styles.entry}
        hitSlop={3}
        accessibilityRole="button"
        onPress={() => modal.current?.show()}
      >
        <LKText style={styles.entryText}>管理</LKText>
      </CustomTouchable>
      <BottomModal ref={modal} darkMode={darkMode}>
        <View
          style={[
            styles.body,
            { paddingHorizontal: calcPaddingHorizontal2(width), marginBottom: modalInsetBottom },
          ]}
        >
          {choices.map((choice) => (
            <CustomTouchable
              key={choice.text}
              style={styles.choice}
              accessibilityRole="button"
              onPress={() => choose(choice)}
            >
              <LKText style={styles.choiceText}>{choice.text}</LKText>
            </CustomTouchable>
          ))}
        </View>
      </BottomModal>
    </>
  );
}

/**
 * The automatic left margin of `entry` takes up the free space of the row it sits in, which pushes
 * the entry to the right edge.
 */
const sheet = EStyleSheet.create({
  entry: { marginLeft: 'auto' },
  entryText: { fontSize: 13, lineHeight: 18, color: BaseColorsFunc(Colour.link) },
  body: { paddingBottom: 12 },
  choice: {
    alignItems: 'center',
    justifyContent: 'center',
    height: 44,
    marginTop: 8,
    borderRadius: 12,
    backgroundColor: BaseColorsFunc(Colour.text, 0.06),
  },
  choiceText: { fontSize: 15, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.title) },
});
