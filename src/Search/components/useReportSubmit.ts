import { useEffect, useRef, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import { isRefused } from 'src/Core/Network/isRefused';
import { showError } from 'src/Core/utils/showError';
import { reportSearchMessage } from '../api/api';

/** How long a submit is shown as under way, in milliseconds, however fast the server is. */
const SUBMIT_TIME = 1000;

const showFailure = () => showError('提交失败，请重试');

/** Posts the not-found report. `onSent` is called when the submit ends, unless the post has failed by then. */
export function useReportSubmit(onSent: () => void) {
  const [isSubmitting, setIsSubmitting] = useState(false);
  /** Ends the submit that is under way. */
  const ending = useRef<() => void>(undefined);
  useEffect(() => () => ending.current?.(), []);

  function submit(title: string, author: string): void {
    if (ending.current) {
      return;
    }
    let hasFailed = false;
    const end = () => {
      ending.current = undefined;
      clearTimeout(timer);
      BridgeManager.hideTips();
      setIsSubmitting(false);
      if (hasFailed) {
        showFailure();
      }
    };
    const timer = setTimeout(() => {
      end();
      if (!hasFailed) {
        onSent();
      }
    }, SUBMIT_TIME);
    const fail = (reason: unknown) => {
      console.log('reportSearchMessage error', reason);
      hasFailed = true;
      if (ending.current !== end) {
        showFailure();
      }
    };
    ending.current = end;
    setIsSubmitting(true);
    BridgeManager.showTips({ type: 'loading' });
    reportSearchMessage(title, author).then(
      (answer) => (isRefused(answer) ? fail(answer) : console.log('reportSearchMessage succeed')),
      fail,
    );
  }

  return { isSubmitting, submit, abandon: () => ending.current?.() };
}
