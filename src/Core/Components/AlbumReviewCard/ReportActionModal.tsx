import { useImperativeHandle, useRef, useState } from 'react';
import { useLatestRef } from 'src/Common/useLatestRef';
import type { BottomModalHandle } from 'src/Core/Components/BottomModal';
import AccuseModal, { type ReportedReview } from './AccuseModel';
import RowsSheet from './RowsSheet';

export const MORE_ACTION_TYPE_NONE = 0;
export const MORE_ACTION_TYPE_REPORT = 1;
export const MORE_ACTION_TYPE_CANCEL = 2;

/**
 * A bottom sheet with the option to report a review. It keeps the review for which it was opened, because a
 * recycling list may pass its row another review while it is open.
 */
export default function ReportActionModal({ ref, ...current }: ReportedReview) {
  const actions = useRef<BottomModalHandle>(null);
  const reasons = useRef<BottomModalHandle>(null);
  const [reported, setReported] = useState<typeof current>();
  const latest = useLatestRef(current);
  useImperativeHandle(
    ref,
    () => ({
      show() {
        setReported(latest.current);
        actions.current?.show();
      },
      hide: () => actions.current?.hide() ?? Promise.resolve(true),
    }),
    [],
  );

  const choose = (action: number) => {
    // The host can only show one sheet at a time.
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
      {reported && <AccuseModal ref={reasons} {...reported} />}
    </>
  );
}
