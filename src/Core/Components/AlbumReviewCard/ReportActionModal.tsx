import { useImperativeHandle, useRef } from 'react';
import type { BottomModalHandle } from 'src/Core/Components/BottomModal';
import AccuseModal, { type ReportedReview } from './AccuseModel';
import RowsSheet from './RowsSheet';

export const MORE_ACTION_TYPE_NONE = 0;
export const MORE_ACTION_TYPE_REPORT = 1;
export const MORE_ACTION_TYPE_CANCEL = 2;

/** What one can do about a review of somebody else: report it. */
export default function ReportActionModal({ ref, ...reported }: ReportedReview) {
  const actions = useRef<BottomModalHandle>(null);
  const reasons = useRef<BottomModalHandle>(null);
  useImperativeHandle(ref, () => actions.current as BottomModalHandle, []);

  const choose = (action: number) => {
    // The host shows one sheet at a time.
    actions.current?.hide().then(() => {
      if (action === MORE_ACTION_TYPE_REPORT) {
        reasons.current?.show();
      }
    });
  };

  return (
    <>
      <RowsSheet
        ref={actions}
        rows={[
          { text: '举报', onPress: () => choose(MORE_ACTION_TYPE_REPORT) },
          { text: '取消', onPress: () => choose(MORE_ACTION_TYPE_CANCEL) },
        ]}
      />
      <AccuseModal ref={reasons} {...reported} />
    </>
  );
}
