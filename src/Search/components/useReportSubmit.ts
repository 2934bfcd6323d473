import { useEffect, useRef, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import { isRefused } from 'src/Core/Network/isRefused';
import { showError } from 'src/Core/utils/showError';
import { reportSearchMessage } from '../api/api';

/** How long the loading tip is shown, in milliseconds. It does not depend on the server. */
const SUBMIT_TIME = 1000;

const showFailure = () => showError('提交失败，请重试');

/**
 * Sends the not-found report. Calls `onSent` after `SUBMIT_TIME`, unless the request has already failed. If it
 * fails later, calls `onLateFailure`.
 */
export function useReportSubmit(onSent: () => void, onLateFailure: (title: string, author: string) => void) {
  const [isSubmitting, setIsSubmitting] = useState(false);
  /** Ends the current submit. Undefined if there is none. */
  const endSubmit = useRef<() => void>(undefined);
  useEffect(() => () => endSubmit.current?.(), []);

  function submit(title: string, author: string): void {
    if (endSubmit.current) {
      return;
    }
    let hasFailed = false;
    const end = () => {
      endSubmit.current = undefined;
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
      if (endSubmit.current !== end) {
        onLateFailure(title, author);
        showFailure();
      }
    };
    endSubmit.current = end;
    setIsSubmitting(true);
    BridgeManager.showTips({ type: 'loading' });
    reportSearchMessage(title, author).then(
      (answer) => (isRefused(answer) ? fail(answer) : console.log('reportSearchMessage succeed')),
      fail,
    );
  }

  return { isSubmitting, submit, abandon: () => endSubmit.current?.() };
}
